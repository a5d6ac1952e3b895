import { balanceIsZero, toDecimal } from '@/core/decimal'
import type { MessageKey } from '@/i18n/messageKey'
import type { StatusType } from '@/ui/display/UiStatus'

import { isArchived } from '../data/creditLineEnums'
import type { SecuredFinancing } from '../data/creditLineRecords'

/** Which blocks of its page a line has. */
export function detailsView({ status, repayment, available_to_use }: SecuredFinancing) {
  const active = status === 'ACTIVE'
  const pending = status === 'PENDING'
  const running = !isArchived(status)
  const owed = toDecimal(repayment.amount).greaterThan(0)

  return {
    /** The headline, the limit, and the section on LTV and collateral. */
    figures: running,
    requested: pending,
    balance: running && !pending,
    interest: running && !pending && repayment.amount !== '0',
    gauge: active || pending,
    /** Its collateral can be changed, and it can be closed. */
    manage: active,
    owed,
    repay: active && owed,
    draw: active && !balanceIsZero(available_to_use.amount),
  }
}

const tones: Partial<Record<string, StatusType>> = {
  ACTIVE: 'success',
  PENDING: 'warning',
  LIQUIDATED: 'error-light',
}

/** The risk renames the pill of any line, but colours only that of an active one. */
export function statusPill(
  status: string,
  isLiquidationRisk: boolean,
): { label: MessageKey; tone: StatusType } {
  const name = status.toUpperCase()
  return {
    label: `borrow.statuses.${isLiquidationRisk ? 'liquidation-risk' : name.toLowerCase()}`,
    tone: isLiquidationRisk && name === 'ACTIVE' ? 'error' : (tones[name] ?? 'info'),
  }
}
