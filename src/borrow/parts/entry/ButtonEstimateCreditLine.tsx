/*
 * A button that leads to the estimate of a credit line, straight away if the borrow asset is known
 * and by way of the asset chooser if not.
 */
import { useLocale } from '@/i18n/useLocale'
import { navigateToEstimateCreditLine } from '@/shell/navigation'
import { UiButton, type UiButtonProps } from '@/ui/controls/UiButton'

import { useAssetChooser } from './useAssetChooser'

interface ButtonEstimateCreditLineProps extends Pick<UiButtonProps, 'fullWidth' | 'size'> {
  buttonType?: UiButtonProps['type']
  label?: string
  /** The borrow asset; without it the user is asked. */
  asset?: string
}

/**
 * Both ways end here, so the screen gets its `asset` parameter in the same form.
 */
const openEstimate = (asset: string) => navigateToEstimateCreditLine({ params: { asset } })

export function ButtonEstimateCreditLine({
  buttonType,
  label,
  asset,
  ...props
}: ButtonEstimateCreditLineProps) {
  const { t } = useLocale()
  // Prepared even when `asset` is given, since a hook can't be called conditionally; the press
  // decides whether it is used.
  const chooseAsset = useAssetChooser({
    title: t('borrow.estimate.choose-borrow-title'),
    description: t('borrow.estimate.choose-borrow-description'),
    onConfirm: openEstimate,
  })

  return (
    <UiButton {...props} type={buttonType} haptic onPress={asset ? () => openEstimate(asset) : chooseAsset}>
      {label ?? 'borrow.buttons.estimate-credit-line'}
    </UiButton>
  )
}
