import { logDefaultEventAnalytics } from '@/integrations/analytics/taps'
import { navigateToCardChangeFundingSource } from '@/shell/navigation'

/** A press on a funding-source badge, on the screen of that name. */
export function openFundingSource(cardId: string, screen: string): void {
  logDefaultEventAnalytics('funding_source_badge', screen)
  navigateToCardChangeFundingSource(cardId)
}
