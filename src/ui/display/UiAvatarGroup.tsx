import { Image, StyleSheet, View } from 'react-native'

import { UiText } from '@/ui/text/UiText'
import { useTheme } from '@/ui/theme/useTheme'

import { CurrencyIcon } from './CurrencyIcon'

type AvatarGroupItem = { asset: string } | { imageSrc: string }

export interface UiAvatarGroupProps {
  items: readonly AvatarGroupItem[]
  /** Circles in all, that with the number of hidden ones included */
  maxItems?: number
  size?: 'xs' | 's' | 'm' | 'l'
}

const sizes = {
  xs: { diameter: 16, overlap: -6, textSize: 12 },
  s: { diameter: 24, overlap: -4, textSize: 12 },
  m: { diameter: 32, overlap: -9, textSize: 14 },
  l: { diameter: 44, overlap: -9, textSize: 14 },
}

export function UiAvatarGroup({ items, maxItems = 6, size = 'm' }: UiAvatarGroupProps) {
  const { colors } = useTheme()
  const { diameter, overlap, textSize } = sizes[size]
  const shown = items.length > maxItems ? items.slice(0, maxItems - 1) : items
  const hidden = items.length - shown.length

  const circle = (index: number) => [
    styles.circle,
    { width: diameter, height: diameter, borderRadius: diameter / 2, marginLeft: index > 0 ? overlap : 0 },
  ]

  return (
    <View style={styles.row}>
      {shown.map((item, index) =>
        'asset' in item ? (
          <View key={index} style={[circle(index), { backgroundColor: colors.background }]}>
            <CurrencyIcon name={item.asset} size={diameter} />
          </View>
        ) : (
          <Image
            key={index}
            aria-hidden
            source={{ uri: item.imageSrc }}
            style={[circle(index), { backgroundColor: colors.background }]}
          />
        ),
      )}
      {hidden > 0 && (
        <View style={[circle(shown.length), { backgroundColor: colors.card }]}>
          <UiText size={textSize} numberOfLines={1}>{`+${hidden}`}</UiText>
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  circle: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
})
