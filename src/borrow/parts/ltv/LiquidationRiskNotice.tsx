import { useLocale } from '@/i18n/useLocale'
import { UiNotification } from '@/ui/feedback/UiNotification'

export function LiquidationRiskNotice() {
  const { t } = useLocale()
  return <UiNotification type="error" message={t('borrow.credit-card.liquidation-risk.info')} />
}
