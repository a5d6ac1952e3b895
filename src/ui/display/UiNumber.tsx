import { StyleSheet, View } from 'react-native'

import { UiText } from '@/ui/text/UiText'
import { useTheme } from '@/ui/theme/useTheme'

/** The badge of a numbered step */
export function UiNumber({ value }: { value: number | string }) {
  const { colors } = useTheme()
  return (
    <View style={[styles.badge, { backgroundColor: colors.link }]}>
      <UiText size={14} font="medium" color="labelTextColor">
        {value}
      </UiText>
    </View>
  )
}

const styles = StyleSheet.create({
  badge: {
    width: 21,
    height: 21,
    borderRadius: 21,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
