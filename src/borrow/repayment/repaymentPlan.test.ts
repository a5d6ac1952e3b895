import { isFullRepayment, planRepayment } from './repaymentPlan'

test.each([
  [{ percent: 100 }, '9000', true],
  [{ percent: 50 }, '0', false],
  [{ amount: '8999.99' }, '9000', false],
  [{ amount: '9000.00' }, '9000', true],
  [{ amount: '10000' }, '9000', true],
  [{ amount: '1' }, undefined, false],
])('%j of %s is full: %s', (size, outstanding, full) => {
  expect(isFullRepayment(size, outstanding)).toBe(full)
})

const btc = (amount: string) => ({ asset: 'BTC', amount })

test.each([
  // typed, total and source of the submit's answer, amount of the earlier quote → repaid, taken from the source
  ['3000', '3000', '0.06', '3000', '3000', btc('0.05')],
  ['3000', '3000', '0.06', '2000', '3000', btc('0.06')],
  ['9500', '9001.47', '0.15', '9500', '9001.47', btc('0.15')],
  ['3000', '3000', undefined, '2000', '3000', { asset: '', amount: '' }],
])(
  '%s typed, answered with %s and %s BTC after a quote for %s',
  (typed, total, source, repays, amount, sourceAmount) => {
    const answer = {
      impact: {},
      repayment_allocation: { total: { asset: 'EUR', amount: total } },
      repayment_source: source ? { amount: btc(source) } : undefined,
    }
    expect(planRepayment(typed, '9000', answer, { repays, takes: btc('0.05') })).toMatchObject({
      amount,
      sourceAmount,
    })
  },
)
