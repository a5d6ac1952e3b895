import { clearAuthStorage } from '@/core/storage/secureStorage'
import { files } from '@/device/files'
import { phone } from '@/device/preview/phone'

import { deleteStatementReportFile, prepareStatementReportFile } from './statementFile'

beforeEach(() => phone.reset())

const stored = () => phone.state().files

test.each([
  ['koinly_2026.csv', 'koinly_2026.csv'],
  ['../../files/a.csv', '_.._files_a.csv'],
  ['a\\b.csv', 'a_b.csv'],
  ['..', 'report.csv'],
])('a report named %p lies in its own folder as %p', async (filename, name) => {
  const { uri } = await prepareStatementReportFile({ filename, content: 'Date\n' })
  expect(uri.split(/\/cache\/statement-report-\d+-\w+\//)[1]).toBe(name)
  expect(stored()).toEqual({ [uri]: 'Date\n' })
})

test('of the reports only the latest is left, and none once the session has ended', async () => {
  await files.writeText(`${files.cacheDirectory}pictures/card.png`, '')
  const report = { filename: 'statement-report-1.csv', content: '' }
  const first = await prepareStatementReportFile(report)
  const second = await prepareStatementReportFile(report)
  expect(Object.keys(stored())).toEqual([expect.stringContaining('card.png'), second.uri])

  await deleteStatementReportFile(first)
  expect(phone.calls({ operation: 'remove' }).at(-1)?.arguments).toEqual([
    first.uri.replace(report.filename, ''),
  ])
  expect(Object.keys(stored())).toContain(second.uri)

  await clearAuthStorage()
  expect(Object.keys(stored())).toEqual([expect.stringContaining('card.png')])
})

test('a report that cannot be written leaves no folder', async () => {
  phone.set({ faults: { 'files.writeText': { message: 'No space left' } } })
  await expect(prepareStatementReportFile({ filename: 'a.csv', content: '' })).rejects.toThrow(
    'No space left',
  )
  const folders = (operation: string) => phone.calls({ operation }).map((call) => call.arguments)
  expect(folders('remove')).toEqual(folders('makeDirectory'))
})
