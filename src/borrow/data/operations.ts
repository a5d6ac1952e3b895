import { toDecimal } from '@/core/decimal'
import { truncateString } from '@/core/text/text'
import { i18n } from '@/i18n/i18n'

import type { SecuredFinancingOperation } from './creditLineRecords'

type OperationType = SecuredFinancingOperation['type']

export function isNegativeCreditLineOperation(type: OperationType): boolean {
  return type === 'USAGE' || type === 'COLLATERAL_WITHDRAWAL'
}

/** Empty for a type that the app doesn't know. */
export function getOperationTypeName(type: OperationType, locale?: string): string {
  return i18n.find(`borrow.credit-line-details.history-types.${type.toLowerCase()}`, { locale })
}

/** The server never sends a sign: it follows from the type. */
export function normalizeOperationAmount(amount: string, type: OperationType): string {
  return isNegativeCreditLineOperation(type) ? toDecimal(amount).negated().toFixed() : amount
}

/** How the id of a line or of an operation is shown. */
export function shortId(id: string): string {
  return truncateString(id, 8, 'start').toUpperCase()
}
