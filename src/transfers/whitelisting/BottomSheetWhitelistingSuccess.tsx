import { useLocale } from '@/i18n/useLocale'
import { BottomSheetInner } from '@/ui/sheets/BottomSheetInner'
import { SuccessSection } from '@/ui/sheets/SuccessSection'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'

import { formatHours } from './formatHours'
import { type WhitelistingChange } from './whitelistingChange'

export function BottomSheetWhitelistingSuccess({ mode, period }: WhitelistingChange) {
  const { t } = useLocale()
  const { hideBottomSheet } = useBottomSheet()
  const texts = `address-book.whitelisting.success.${mode}` as const

  return (
    <BottomSheetInner>
      <SuccessSection
        title={t(`${texts}.title`)}
        description={t(`${texts}.description`, { period: formatHours(period, t) })}
        buttonText={t(`${texts}.action`)}
        onPress={hideBottomSheet}
      />
    </BottomSheetInner>
  )
}
