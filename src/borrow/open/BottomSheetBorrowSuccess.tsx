import { useLocale } from '@/i18n/useLocale'
import { navigateToUseCreditLine } from '@/shell/navigation'
import { BottomSheetBlurScrollView } from '@/ui/sheets/BottomSheetBlurScrollView'
import { BottomSheetInner } from '@/ui/sheets/BottomSheetInner'
import { SuccessSection } from '@/ui/sheets/SuccessSection'

import { returnToCreditLines } from '../parts/page/returnToCreditLines'

/** A line that is not `active` waits for approval. */
export function BottomSheetBorrowSuccess({ borrowId, active }: { borrowId: string; active: boolean }) {
  const { t } = useLocale()
  const texts = `borrow.open-credit-line.${active ? 'success' : 'review'}` as const

  const drawFunds = () =>
    borrowId ? navigateToUseCreditLine({ dismiss: true, params: { id: borrowId } }) : returnToCreditLines()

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
          onPressSecondButton={returnToCreditLines}
        />
      </BottomSheetBlurScrollView>
    </BottomSheetInner>
  )
}
