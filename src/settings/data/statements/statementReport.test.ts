import { httpClient } from '@/core/api/httpClient'
import { answerRequests, type TestAnswer, type TestRequest } from '@/device/preview/answerRequests'
import { phone } from '@/device/preview/phone'
import { store } from '@/store'

import {
  buildReportRequestBody,
  parseWalletReportResponseData,
  resolveReportFilename,
  type StatementPeriod,
} from './statementReport'
import { generateStatementReport } from './statementsActions'

const today = new Date(2026, 8, 5)
const days = (dateFrom: string, dateTo: string) => ({ kind: 'custom_period', dateFrom, dateTo }) as const

test.each<[StatementPeriod, object]>([
  [{ kind: 'all_time' }, {}],
  [{ kind: 'tax_year' }, { date_from: '2026-01-01', date_to: '2026-12-31' }],
  [
    { kind: 'tax_year', year: 2025 },
    { date_from: '2025-01-01', date_to: '2025-12-31' },
  ],
  [days('2026-03-01', '2026-03-01'), { date_from: '2026-03-01', date_to: '2026-03-01' }],
])('the period %j is asked for as %j', (period, body) => {
  expect(buildReportRequestBody(period, today)).toEqual(body)
})

test.each([
  [null, 'koinly_report.csv'],
  ['attachment; filename="koinly_2026.csv"', 'koinly_2026.csv'],
  ['attachment; filename=koinly.CSV; size=3', 'koinly.CSV'],
  [`attachment; filename="a.csv"; filename*=UTF-8''b%40c.csv`, 'b@c.csv'],
  [`attachment; filename*=UTF-8''..%2Fdata.csv`, 'koinly_report.csv'],
  [`attachment; filename*=UTF-8''%E0%A4%A.csv`, 'koinly_report.csv'],
  ['attachment; filename="a.csv;b.exe"', 'koinly_report.csv'],
  ['attachment; filename="a..b.csv"', 'koinly_report.csv'],
  ['attachment; filename=".hidden.csv"', 'koinly_report.csv'],
  ['attachment; filename="report.txt"', 'koinly_report.csv'],
  [`attachment; filename="${'a'.repeat(129)}.csv"`, 'koinly_report.csv'],
])('with the header %p the file is called %p', (header, name) => {
  expect(resolveReportFilename('koinly', header)).toBe(name)
})

test.each([
  ['{"a":1}', 200, 'text/csv; charset=utf-8', '{"a":1}'],
  ['{"a":1}', 200, 'text/html', '{"a":1}'],
  ['{"a":1}', 400, 'text/html', { a: 1 }],
  ['{"a":1}', 200, 'application/problem+json', { a: 1 }],
  ['[1', undefined, null, '[1'],
  ['Date,Type', undefined, null, 'Date,Type'],
])('the body %p with status %p and type %p is read as %j', (body, status, type, expected) => {
  expect(parseWalletReportResponseData(body, status, type)).toEqual(expected)
})

describe('the download', () => {
  const csv = (body: string, type = 'TEXT/CSV; charset=utf-8'): TestAnswer => ({
    headers: { 'Content-Type': type },
    body,
  })
  let requests: TestRequest[]

  function download(
    answer: TestAnswer | Promise<TestAnswer>,
    period: StatementPeriod = { kind: 'all_time' },
  ) {
    phone.reset()
    requests = []
    answerRequests((request) => {
      requests.push(request)
      return answer
    })
    return store.dispatch(generateStatementReport({ period, format: 'koinly' }))
  }

  test('gives the text exactly as it came', async () => {
    const text = 'Date,Type\r\n2026-04-01,REPORT_ERROR of an hour\n'
    const report = await download(csv(text)).unwrap()
    expect(report).toEqual({ content: text, filename: 'koinly_report.csv' })
    expect(requests).toMatchObject([
      {
        path: '/api/product/application/stats/v1/wallet/report/koinly',
        headers: { accept: 'text/csv' },
        body: {},
      },
    ])
  })

  test.each<[string, TestAnswer, string]>([
    ['that broke off', csv('Date,Type\nREPORT_ERROR\r\n'), 'unknown_error'],
    ['of another type', csv('Date,Type\n', 'text/plain'), 'unknown_error'],
    [
      'that was refused',
      { status: 400, body: { error: { code: 'invalid_date_format' } } },
      'invalid_date_format',
    ],
  ])('of a report %s fails', async (_, answer, code) => {
    const { payload } = await download(answer)
    expect(payload).toMatchObject({ _: { code } })
  })

  test('asks for nothing when the days are in the wrong order', async () => {
    await expect(download(csv(''), days('2026-03-02', '2026-03-01')).unwrap()).rejects.toThrow()
    expect(requests).toEqual([])
  })

  test('has no time limit', async () => {
    const post = jest.spyOn(httpClient, 'post')
    await download(csv('')).unwrap()
    expect(post.mock.calls[0]?.[2]).toMatchObject({ timeout: 0 })
    post.mockRestore()
  })

  test('ends when it is given up', async () => {
    const running = download(new Promise(() => {}))
    running.abort()
    await expect(running.unwrap()).rejects.toMatchObject({ name: 'AbortError' })
  })
})
