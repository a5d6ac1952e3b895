import { files } from '@/device/files'

/** Each statement lies in a folder of its own, whose name begins so. */
export const STATEMENT_FOLDER = 'statement-report-'

export const statementsDirectory = () => files.cacheDirectory ?? files.documentDirectory

/** Also those whose screen could not clear up after itself, because the app was ended. Never fails. */
export async function removeStatements(): Promise<void> {
  const directory = statementsDirectory()
  if (!directory) return
  try {
    const names = (await files.list(directory)).filter((name) => name.startsWith(STATEMENT_FOLDER))
    await Promise.all(names.map((name) => files.remove(`${directory.replace(/\/$/, '')}/${name}/`)))
  } catch {}
}
