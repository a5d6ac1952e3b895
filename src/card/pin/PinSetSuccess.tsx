/*
 * Tells in a bottom sheet that the PIN has been set. The button does no more than hide the sheet:
 * the way back to the card is the onClose that PinForm passes when opening it, so navigation must
 * not be added here.
 */
import { useLocale } from '@/i18n/useLocale'
import { BottomSheetInner } from '@/ui/sheets/BottomSheetInner'
import { SuccessSection } from '@/ui/sheets/SuccessSection'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'
import Picture from '@assets/illustrations/pin-set.svg'

export function PinSetSuccess() {
  const { t } = useLocale()
  const { hideBottomSheet } = useBottomSheet()
  return (
    <BottomSheetInner>
      <SuccessSection
        picture={<Picture width={216} height={120} aria-hidden />}
        title={t('card.settings.set-pin.success-title')}
        description={t('card.settings.set-pin.success-description')}
        buttonText={t('card.settings.set-pin.success-button')}
        onPress={hideBottomSheet}
      />
    </BottomSheetInner>
  )
}
