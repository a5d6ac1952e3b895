/*
 * Offers a deposit button and, on request, a withdraw button beside it. Both hand the tariff's id
 * to the navigation, and the deposit opens as a flexible one.
 */
import { navigateToEarnDeposit, navigateToEarnWithdraw } from '@/shell/navigation'
import { UiButton } from '@/ui/controls/UiButton'
import { Icon } from '@/ui/icons/Icon'
import { EqualShares } from '@/ui/layout/EqualShares'

interface EarnActionButtonsProps {
  tariffId: string
  /**
   * Decided by the caller: EarnCard, for one, sets it only while the balance isn't zero.
   */
  showWithdrawButton: boolean
  /**
   * Touches the withdraw button alone, whose icon colour must change along with its type to stay
   * readable on the new background.
   */
  allPrimaryButtons?: boolean
}

/** The ways into a flexible account and out of it. */
export function EarnActionButtons({
  tariffId,
  showWithdrawButton,
  allPrimaryButtons = false,
}: EarnActionButtonsProps) {
  return (
    <EqualShares>
      <UiButton
        fullWidth
        haptic
        leftIcon={<Icon name="arrow-down-left" size={16} color="lightText" />}
        onPress={() => navigateToEarnDeposit(tariffId, 'flexible')}
      >
        earn.card.buttons.deposit
      </UiButton>
      {showWithdrawButton && (
        <UiButton
          type={allPrimaryButtons ? 'primary' : 'secondary'}
          fullWidth
          haptic
          leftIcon={<Icon name="arrow-up-right" size={16} color={allPrimaryButtons ? 'lightText' : 'text'} />}
          onPress={() => navigateToEarnWithdraw(tariffId)}
        >
          earn.card.buttons.withdraw
        </UiButton>
      )}
    </EqualShares>
  )
}
