/*
 * Fills the wallet tab with an illustration, tabs of promises and a deposit button, while the
 * screen refreshes account and assets in the background. There are two ways out, the deposit
 * button and the skip control at the bottom, and both are given the same onSkip. The component
 * does not decide when it is shown: it reports through onSkip and leaves the switch to its parent.
 */
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'

import { useVerification } from '@/auth/verification/useVerification'
import { useAppDispatch } from '@/core/state'
import { setZeroStateSkippedAsyncStorage } from '@/core/storage/asyncStorage'
import { CommonZeroState } from '@/home/parts/CommonZeroState'
import { SkipOnboarding } from '@/home/parts/SkipOnboarding'
import { initialize } from '@/session/authActions'
import { navigateToWalletCurrencies } from '@/shell/navigation'
import { UiButton } from '@/ui/controls/UiButton'
import { useTheme } from '@/ui/theme/useTheme'
import Wallet from '@assets/illustrations/wallet-tab-empty.svg'

import { useWalletPromises } from './useWalletPromises'
import { fetchAssetsList } from '../data/assets/assetsActions'

/** What a user with an empty wallet sees, until there is money in it or the introduction is skipped. */
export function WalletZeroState({ onSkip }: { onSkip: () => void }) {
  const { colors } = useTheme()
  const dispatch = useAppDispatch()
  const { checkVerification } = useVerification()
  const tabs = useWalletPromises()

  // Runs on mount, as dispatch keeps its identity between renders. Neither request waits for the
  // other, and void marks that their promises are deliberately not awaited.
  useEffect(() => {
    void dispatch(initialize())
    void dispatch(fetchAssetsList({ scopes: ['wallet'], limit: 500 }))
  }, [dispatch])

  // Starting a deposit also counts as skipping the introduction, but only once checkVerification
  // runs the callback. onSkip updates the parent at once; the stored flag is written without
  // waiting and has the shape useWalletPreferences tests for, wallet being exactly true.
  const deposit = () =>
    checkVerification(() => {
      navigateToWalletCurrencies({ type: 'deposit' })
      onSkip()
      void setZeroStateSkippedAsyncStorage({ wallet: true })
    }, 'deposit')

  return (
    <CommonZeroState
      picture={Wallet}
      title="zero-state.wallet.title"
      subtitle="zero-state.wallet.subtitle"
      colors={{
        background: colors.zeroStateBackgroundMint,
        icon: colors.zeroStateIconMint,
        badge: colors.zeroStateBadgeMint,
      }}
      tabs={tabs}
      buttons={
        <UiButton fullWidth haptic onPress={deposit}>
          wallet-screen.buttons.deposit-funds
        </UiButton>
      }
      bottom={
        <View style={styles.skip}>
          <SkipOnboarding screen="wallet" onSkip={onSkip} />
        </View>
      }
    />
  )
}

const styles = StyleSheet.create({ skip: { paddingTop: 16, paddingBottom: 12, paddingHorizontal: 4 } })
