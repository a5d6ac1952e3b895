/*
 * Offers a way on to a user whose deletion was refused because of the balance. The buttons cancel
 * or lead to the wallet's currencies for a withdrawal, and a link inside the description opens the
 * support chat.
 */
import { useAppDispatch } from '@/core/state'
import { Trans } from '@/i18n/Trans'
import { intercomDisplayMessenger } from '@/integrations/support-chat/intercom'
import { navigateToWalletCurrencies } from '@/shell/navigation'
import { UiButton } from '@/ui/controls/UiButton'
import { UiLink } from '@/ui/controls/UiLink'
import { EqualShares } from '@/ui/layout/EqualShares'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'
import { UiText } from '@/ui/text/UiText'

import { WarningSheet } from './WarningSheet'

/**
 * Registers the name under which the deletion sheet opens this one, without parameters.
 */
declare module '@/ui/sheets/sheetKinds' {
  interface SheetKinds {
    withdrawalRequired: undefined
  }
}

/** An account with money in it cannot be deleted. */
export function BottomSheetWithdrawalRequired() {
  const dispatch = useAppDispatch()
  const { hideBottomSheet } = useBottomSheet()

  // Hides the sheet first, so that it does not stay over the page the user is sent to.
  function withdraw() {
    hideBottomSheet()
    navigateToWalletCurrencies({ type: 'withdrawal' })
  }

  // Trans calls this with the part of the message marked as link, so each translation decides
  // where the link stands in its sentence. The tap does not hide the sheet.
  const supportLink = (text: string) => (
    <UiLink size={14} onPress={() => intercomDisplayMessenger(dispatch)}>
      {text}
    </UiLink>
  )

  return (
    <WarningSheet title="settings-screen.delete-account.withdrawal-sheet.title" titleWidth={360}>
      <UiText center>
        <Trans
          t="settings-screen.delete-account.withdrawal-sheet.description"
          components={{ link: supportLink }}
        />
      </UiText>
      <EqualShares gap={12}>
        <UiButton type="secondary" fullWidth onPress={hideBottomSheet}>
          settings-screen.delete-account.withdrawal-sheet.cancel
        </UiButton>
        <UiButton fullWidth onPress={withdraw} testID="withdrawal-required-button-withdraw">
          settings-screen.delete-account.withdrawal-sheet.ok
        </UiButton>
      </EqualShares>
    </WarningSheet>
  )
}
