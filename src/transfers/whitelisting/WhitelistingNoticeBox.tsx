import { StyleSheet, View } from 'react-native'

import { Icon } from '@/ui/icons/Icon'
import { UiText } from '@/ui/text/UiText'
import { flex1 } from '@/ui/theme/tokens'
import { useTheme } from '@/ui/theme/useTheme'

/** What a change of whitelisting commits the user to. */
export function WhitelistingNoticeBox({ children }: { children: string }) {
  const { colors } = useTheme()
  return (
    <View style={[styles.box, { backgroundColor: colors.bannerBackground }]}>
      <Icon name="triangle-alert" size={20} color="warning" />
      <UiText color="bannerText" style={flex1}>
        {children}
      </UiText>
    </View>
  )
}

const styles = StyleSheet.create({ box: { flexDirection: 'row', gap: 8, padding: 12, borderRadius: 8 } })
