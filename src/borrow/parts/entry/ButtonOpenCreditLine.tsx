/*
 * A button that leads to the opening of a credit line. It takes no asset of its own, so a press
 * starts the chooser.
 */
import { useLocale } from '@/i18n/useLocale'
import { navigateToOpenCreditLine } from '@/shell/navigation'
import { UiButton, type UiButtonProps } from '@/ui/controls/UiButton'

import { useAssetChooser } from './useAssetChooser'

export function ButtonOpenCreditLine(props: Pick<UiButtonProps, 'fullWidth' | 'size' | 'type'>) {
  const { t } = useLocale()
  const chooseAsset = useAssetChooser({
    description: t('borrow.open-credit-line.choose-borrow-asset.description'),
    // The chosen code travels as a navigation parameter; nothing is kept in the button.
    onConfirm: (asset) => navigateToOpenCreditLine({ params: { asset } }),
  })

  return (
    <UiButton {...props} haptic onPress={chooseAsset}>
      borrow.buttons.open-credit-line
    </UiButton>
  )
}
