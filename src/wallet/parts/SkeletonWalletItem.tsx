import { StyleSheet, View } from 'react-native'

import { UiSkeleton } from '@/ui/display/UiSkeleton'
import { useTheme } from '@/ui/theme/useTheme'

import { assetRow } from './assetRow'

/** Keeps the place of an asset row. */
export function SkeletonWalletItem() {
  const { colors } = useTheme()
  return (
    <View style={[assetRow, { backgroundColor: colors.itemColor }]}>
      <UiSkeleton loading width={32} height={32} borderRadius={16} />
      <View style={styles.lines}>
        <View style={styles.line}>
          <Bar width={46} height={16} />
          <Bar width={95} height={16} />
        </View>
        <View style={styles.line}>
          <Bar width={100} height={14} />
          <Bar width={80} height={14} />
        </View>
      </View>
    </View>
  )
}

const Bar = (size: { width: number; height: number }) => <UiSkeleton loading {...size} borderRadius={16} />

const styles = StyleSheet.create({
  lines: { flex: 1, gap: 2 },
  line: { flexDirection: 'row', justifyContent: 'space-between' },
})
