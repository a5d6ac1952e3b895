/*
 * Fills the screen with the brand mark, a loader and a message, read out politely, while an update
 * is being loaded.
 */
import { StyleSheet, View } from 'react-native'

import { Loading } from '@/ui/controls/Loading'
import { UiText } from '@/ui/text/UiText'
import { useTheme } from '@/ui/theme/useTheme'
import Mark from '@assets/brand/mark.svg'

export function Downloading() {
  const { colors } = useTheme()
  // UpdateApp shows this in a transparent Modal, so the background colour has to come from here.
  return (
    <Loading loaderSize={30} containerStyle={{ backgroundColor: colors.authBackground, gap: 24 }}>
      <View style={styles.notice}>
        <Mark width={100} height={100} color={colors.text} aria-hidden />
        <UiText tx="ota-update.loading-message" size={18} font="medium" center aria-live="polite" />
      </View>
    </Loading>
  )
}

const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: 24, paddingHorizontal: 24 },
})
