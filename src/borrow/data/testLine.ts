import { read } from '@/core/api/readers'

import { securedFinancing } from './creditLineRecords'

/** An active line of 100 EUR, read as an answer is. For tests. */
export function testLine({ used = '40', available = '60', ...more }: Record<string, unknown> = {}) {
  return read(securedFinancing, {
    id: 'a',
    version: 1,
    status: 'ACTIVE',
    used: { asset: 'EUR', amount: used },
    repayment: { asset: 'EUR', amount: used },
    available_to_use: { asset: 'EUR', amount: available },
    ...more,
  })
}
