import { StyleSheet, View } from 'react-native'

import { useAppDispatch } from '@/core/state'
import { intercomDisplayMessenger } from '@/integrations/support-chat/intercom'
import { UiButton } from '@/ui/controls/UiButton'
import { useHeaderOffset, useScreenBottomOffset } from '@/ui/layout/screenOffsets'
import { UiText } from '@/ui/text/UiText'
import ErrorPicture from '@assets/illustrations/account-needs-attention.svg'
import RejectPicture from '@assets/illustrations/request-rejected.svg'

import { type FiatErrorKind } from '../data/fiatRegistration'

/** Why the user cannot move money by bank, and the way to those who can help. */
export function WalletFiatError({ kind }: { kind: FiatErrorKind }) {
  const dispatch = useAppDispatch()
  const paddingTop = useHeaderOffset()
  const paddingBottom = useScreenBottomOffset()
  const Picture = kind === 'reject' ? RejectPicture : ErrorPicture
  const texts = `deposit-screen.fiat-error.${kind}` as const

  return (
    <View style={[styles.view, { paddingTop, paddingBottom }]}>
      <View style={styles.message}>
        <Picture width={216} height={120} aria-hidden />
        <UiText tx={`${texts}.title`} role="heading" size={20} font="medium" center style={styles.title} />
        <UiText tx={`${texts}.text`} center />
      </View>
      <UiButton type="secondary" fullWidth onPress={() => intercomDisplayMessenger(dispatch)}>
        {`${texts}.button`}
      </UiButton>
    </View>
  )
}

const styles = StyleSheet.create({
  view: { flex: 1 },
  message: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, paddingHorizontal: 12 },
  title: { marginTop: 12, lineHeight: 24 },
})
