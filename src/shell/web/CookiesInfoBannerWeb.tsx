import { usePathname } from 'expo-router'
import { StyleSheet, View } from 'react-native'

import { config } from '@/core/config'
import { Trans } from '@/i18n/Trans'
import { LabelGroup } from '@/ui/controls/LabelGroup'
import { UiButton } from '@/ui/controls/UiButton'
import { UiLink } from '@/ui/controls/UiLink'
import { useIsWebSize } from '@/ui/layout/useIsWebSize'
import { UiText } from '@/ui/text/UiText'
import { useTheme } from '@/ui/theme/useTheme'

import { useProvideCookies } from './useProvideCookies'

/** Asks for consent to cookies, above everything but the end of a social sign-in. */
export function CookiesInfoBannerWeb() {
  const { colors } = useTheme()
  const { isWebDesktop } = useIsWebSize()
  const path = usePathname()
  const { visibleCookiesPopup, acceptAllCookies, declineAllCookies } = useProvideCookies()
  if (!visibleCookiesPopup || path === '/callback') return null

  const size = isWebDesktop ? 16 : 14
  const link = (text: string) => (
    <UiLink size={size} font="medium" href={config().privacyPolicyUrl}>
      {text}
    </UiLink>
  )
  return (
    <View
      role="region"
      style={[
        styles.banner,
        isWebDesktop ? styles.besideButtons : styles.aboveButtons,
        { borderColor: colors.border, backgroundColor: colors.background },
      ]}
      testID="cookies-banner"
    >
      <View style={isWebDesktop && styles.words}>
        <UiText tx="cookies-banner.info" size={size} font="medium" />
        <UiText size={size} font="medium">
          <Trans t="cookies-banner.info-privacy" components={{ link }} />
        </UiText>
      </View>
      <LabelGroup>
        <View style={styles.buttons}>
          <View style={styles.button}>
            <UiButton size="small" fullWidth uppercase onPress={acceptAllCookies}>
              cookies-banner.accept-button
            </UiButton>
          </View>
          <View style={styles.button}>
            <UiButton type="secondary" size="small" fullWidth uppercase onPress={declineAllCookies}>
              cookies-banner.decline-button
            </UiButton>
          </View>
        </View>
      </LabelGroup>
    </View>
  )
}

const styles = StyleSheet.create({
  banner: {
    position: 'absolute',
    zIndex: 100,
    gap: 24,
    paddingHorizontal: 24,
    borderWidth: 1,
    borderRadius: 8,
  },
  besideButtons: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    maxWidth: 724,
    right: 32,
    bottom: 32,
    paddingVertical: 28,
  },
  aboveButtons: { maxWidth: '100%', right: 4, bottom: 4, paddingVertical: 46 },
  words: { flex: 1 },
  buttons: { flexDirection: 'row', gap: 8 },
  button: { width: 142 },
})
