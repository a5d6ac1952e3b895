/*
 * Shows a picture, a title and one button in place of the amounts. `verified` picks all three and
 * the button's action, so they agree: a deposit for a verified user, the identity check for anyone
 * else.
 */
import { StyleSheet, View } from 'react-native'

import { useVerification } from '@/auth/verification/useVerification'
import type { MessageKey } from '@/i18n/i18n'
import { navigateToWalletCurrencies } from '@/shell/navigation'
import { UiButton } from '@/ui/controls/UiButton'
import { UiText } from '@/ui/text/UiText'
import FirstDeposit from '@assets/illustrations/home-first-deposit.svg'
import VerifyIdentity from '@assets/illustrations/home-verify-identity.svg'

/** The next step of a user who owns nothing yet. */
export function TotalBalanceZeroState({ verified }: { verified: boolean }) {
  const { checkVerification } = useVerification()
  // `as const` keeps the two possible prefixes in the type. As a plain `string` the keys built
  // from it could not be checked against the message catalogue.
  const texts = `home-screen.total-balance.zero-state.${verified ? 'deposit' : 'verify'}` as const
  const Picture = verified ? FirstDeposit : VerifyIdentity

  return (
    <View style={styles.block}>
      <View style={styles.picture}>
        <Picture width="100%" height="100%" aria-hidden />
      </View>
      <UiText tx={`${texts}.title`} role="heading" size={24} font="medium" center style={styles.title} />
      <UiButton
        fullWidth
        onPress={() => (verified ? navigateToWalletCurrencies({ type: 'deposit' }) : checkVerification())}
      >
        {`${texts}.button` satisfies MessageKey}
      </UiButton>
    </View>
  )
}

/**
 * The picture takes its height from its width, 172 for a width of 359, so its room is fixed before
 * it is drawn.
 */
const styles = StyleSheet.create({
  block: { gap: 24, paddingTop: 24, paddingBottom: 40, paddingHorizontal: 8 },
  picture: { aspectRatio: 359 / 172 },
  title: { maxWidth: 320, alignSelf: 'center' },
})
