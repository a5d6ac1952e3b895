import { i18n } from '@/i18n/i18n'

import type { StakingWaitingPeriod } from './stakingRecords'

/** "~2–3 days": in the largest unit of which both bounds are known. */
export function formatStakingWaiting(
  period: StakingWaitingPeriod | null | undefined,
  locale: string = i18n.locale,
): string {
  for (const unit of ['days', 'hours'] as const) {
    const from = period?.[`from_${unit}`] ?? null
    const to = period?.[`to_${unit}`] ?? null
    if (from === null || to === null) continue
    return from === to
      ? i18n.t(`earn.staking.with-tilde.${unit}`, { count: from, locale })
      : i18n.t(`earn.staking.with-tilde.${unit}-range`, { from, to, locale })
  }
  return '—'
}
