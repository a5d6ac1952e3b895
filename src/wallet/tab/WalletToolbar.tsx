/*
 * Draws the row of wallet controls: search, the small-balances toggle, the address book when its
 * feature is on, and history. The toggle's state stays with the caller, which passes it in and is
 * told of presses, so a toolbar in the list and one in the header agree as long as they get the
 * same props. Handlers record an analytics tap before they act; the two that may close the bottom
 * sheet do so before they navigate.
 */
import { StyleSheet, View } from 'react-native'

import { useVerification } from '@/auth/verification/useVerification'
import { delay } from '@/core/platform'
import { useLocale } from '@/i18n/useLocale'
import {
  walletMainAddressBookTap,
  walletMainHideSmallBalancesTap,
  walletMainHistoryTap,
  walletMainSearchTap,
} from '@/integrations/analytics/taps'
import { useFeatureFlags } from '@/session/useFeatureFlags'
import { navigateToAddressBook, navigateToSearchWallet, navigateToWalletHistory } from '@/shell/navigation'
import { LabelGroup } from '@/ui/controls/LabelGroup'
import { UiButton } from '@/ui/controls/UiButton'
import { UiToggleButton } from '@/ui/controls/UiToggleButton'
import { Icon } from '@/ui/icons/Icon'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'
import { flex1 } from '@/ui/theme/tokens'

export interface WalletToolbarProps {
  hidesSmallBalances: boolean
  onToggleSmallBalances: () => void
}

/**
 * Spread into the buttons before their own props, so a button could still override a value. The
 * const assertion keeps 'secondary' and 'small' as literal types instead of widening them to
 * string.
 */
const small = { type: 'secondary', size: 'small', glass: true, haptic: true } as const

/** Stands above the assets, and in the header once they have scrolled away under it. */
export function WalletToolbar({ hidesSmallBalances, onToggleSmallBalances }: WalletToolbarProps) {
  const { t } = useLocale()
  const { featureAddressBook } = useFeatureFlags()
  const { hideBottomSheet } = useBottomSheet()
  const { checkVerification } = useVerification()

  function search() {
    walletMainSearchTap()
    // The sheet is told to close and navigation follows in the same tick, without the pause that
    // openHistory makes.
    hideBottomSheet()
    navigateToSearchWallet()
  }

  function toggleSmallBalances() {
    walletMainHideSmallBalancesTap()
    onToggleSmallBalances()
  }

  // Both the tap and the navigation sit inside the callback, so neither happens unless
  // checkVerification runs it. An attempt that stops at verification is therefore not counted as a
  // tap.
  const openAddressBook = () =>
    checkVerification(() => {
      walletMainAddressBookTap()
      navigateToAddressBook()
    })

  // The tap is recorded before any waiting, so it counts at the moment of the press. With the
  // address book feature on, the sheet is closed and delay(300) awaited before the history opens;
  // with it off, the sheet is left alone and navigation follows at once.
  async function openHistory() {
    walletMainHistoryTap()
    if (featureAddressBook) {
      hideBottomSheet()
      await delay(300)
    }
    navigateToWalletHistory()
  }

  return (
    <LabelGroup>
      <View style={styles.line}>
        <UiButton
          {...small}
          circle
          aria-label={t('wallet-currencies-list.search-placeholder')}
          onPress={search}
          testID="wallet-button-search"
        >
          <Icon name="search" size={16} color="text" />
        </UiButton>
        <View style={flex1}>
          <UiToggleButton
            {...small}
            fullWidth
            active={hidesSmallBalances}
            leftIcon={hidesSmallBalances && <Icon name="check" size={16} color="toggleButtonCheck" />}
            onPress={toggleSmallBalances}
          >
            wallet-screen.buttons.hide-small-balance
          </UiToggleButton>
        </View>
        {featureAddressBook && (
          <UiButton
            {...small}
            circle
            aria-label={t('address-book.address-list.title')}
            onPress={openAddressBook}
            testID="wallet-button-address-book"
          >
            <Icon name="book-user" size={16} color="text" />
          </UiButton>
        )}
        <UiButton
          {...small}
          leftIcon={<Icon name="history" size={16} color="text" />}
          onPress={openHistory}
          testID="wallet-button-history"
        >
          wallet-screen.buttons.history
        </UiButton>
      </View>
    </LabelGroup>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 8 },
})
