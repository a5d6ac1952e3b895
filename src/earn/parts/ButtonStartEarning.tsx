/*
 * A button that opens the asset choice. Callers may change its look and text, but not its haptics
 * or where it leads.
 */
import type { MessageKey } from '@/i18n/i18n'
import { navigateToEarnChooseAsset } from '@/shell/navigation'
import { UiButton, type UiButtonProps } from '@/ui/controls/UiButton'

interface ButtonStartEarningProps extends Pick<UiButtonProps, 'fullWidth' | 'size' | 'type'> {
  tx?: MessageKey
}

/** Leads to the choice of an asset to save in. */
export function ButtonStartEarning({
  fullWidth = true,
  size = 'medium',
  type = 'secondary',
  tx = 'earn.buttons.create-saving',
}: ButtonStartEarningProps) {
  // The arrow function keeps whatever the button hands its press handler away from the navigation
  // call.
  return (
    <UiButton
      haptic
      fullWidth={fullWidth}
      size={size}
      type={type}
      onPress={() => navigateToEarnChooseAsset()}
    >
      {tx}
    </UiButton>
  )
}
