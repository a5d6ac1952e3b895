import { useLocale } from '@/i18n/useLocale'
import { navigateToUseCreditLine } from '@/shell/navigation'
import { BottomSheetBlurScrollView } from '@/ui/sheets/BottomSheetBlurScrollView'
import { BottomSheetInner } from '@/ui/sheets/BottomSheetInner'
import { SuccessSection } from '@/ui/sheets/SuccessSection'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'

interface BottomSheetBorrowSuccessProps {
  borrowId: string
  /** One that is not waits for approval. */
  active: boolean
  onFinish: () => void
}

export function BottomSheetBorrowSuccess({ borrowId, active, onFinish }: BottomSheetBorrowSuccessProps) {
  const { t } = useLocale()
  const { hideBottomSheet } = useBottomSheet()
  const texts = `borrow.open-credit-line.${active ? 'success' : 'review'}` as const

  function finish() {
    hideBottomSheet()
    onFinish()
  }

  const drawFunds = () =>
    borrowId ? navigateToUseCreditLine({ dismiss: true, params: { id: borrowId } }) : finish()

  return (
    <BottomSheetInner>
      <BottomSheetBlurScrollView>
        <SuccessSection
          title={t(`${texts}.title`)}
          description={t(`${texts}.description`)}
          text={t(`${texts}.text`)}
          buttonText={active ? t('borrow.open-credit-line.success.buttons.use-funds') : undefined}
          onPress={drawFunds}
          buttonTextSecondButton={t(`${texts}.buttons.got-it`)}
          onPressSecondButton={finish}
        />
      </BottomSheetBlurScrollView>
    </BottomSheetInner>
  )
}
