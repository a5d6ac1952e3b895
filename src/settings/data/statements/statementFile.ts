import { removeStatements, STATEMENT_FOLDER, statementsDirectory } from '@/core/storage/statementFolders'
import { files } from '@/device/files'
import { share } from '@/device/share'

import type { StatementReport } from './statementReport'

export interface StatementReportFile extends StatementReport {
  mimeType: typeof STATEMENT_MIME_TYPE
  uri: string
}

/** A report that may have been written already. */
type Report = StatementReport | StatementReportFile

const STATEMENT_MIME_TYPE = 'text/csv;charset=utf-8'
const SHARED_AS = 'text/csv'

export function cacheDirectoryUri(directory: string, stamp: string): string {
  return `${directory.replace(/\/$/, '')}/${STATEMENT_FOLDER}${stamp}/`
}

/** Whatever the name holds, the file stays in its folder. */
export function cacheFileUri(directory: string, stamp: string, filename: string): string {
  const name = filename.replace(/[/\\]/g, '_').replace(/^\.+/, '')
  return cacheDirectoryUri(directory, stamp) + (name || 'report.csv')
}

/** The folder that was made for the file. */
export function cleanupUri(uri: string): string {
  return /^.*\/statement-report-[^/]*\//.exec(uri)?.[0] ?? uri
}

const remove = (uri: string) => files.remove(uri).catch(() => {})

/** Each report gets a folder of its own, in which it keeps its name. Those of earlier ones go. */
export async function prepareStatementReportFile(report: Report): Promise<StatementReportFile> {
  if ('uri' in report) return report
  const directory = statementsDirectory()
  if (!directory) throw new Error('No cache directory available for statement file')
  await removeStatements()

  const stamp = `${Date.now()}-${Math.random().toString(36).slice(2, 10)}`
  const folder = cacheDirectoryUri(directory, stamp)
  const uri = cacheFileUri(directory, stamp, report.filename)
  await files.makeDirectory(folder)
  try {
    await files.writeText(uri, report.content)
  } catch (error) {
    // On a full disk a part of the account's history would stay behind, known to nobody.
    await remove(folder)
    throw error
  }
  return { ...report, mimeType: STATEMENT_MIME_TYPE, uri }
}

export async function downloadStatementReport(report: Report): Promise<void> {
  const file = await prepareStatementReportFile(report)
  if (!(await share.canShareFile())) return shareStatementReport(file)
  return share.file(file.uri, {
    mimeType: SHARED_AS,
    title: file.filename,
    type: 'public.comma-separated-values-text',
  })
}

export async function shareStatementReport(report: Report): Promise<void> {
  const { uri, filename } = await prepareStatementReportFile(report)
  await share.fileDialog(uri, { mimeType: SHARED_AS, name: filename })
}

/** Never fails. */
export async function deleteStatementReportFile(file: StatementReportFile | null): Promise<void> {
  if (file) await remove(cleanupUri(file.uri))
}
