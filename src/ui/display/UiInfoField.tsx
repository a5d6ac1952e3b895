import { StyleSheet, View } from 'react-native'

import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { UiText } from '@/ui/text/UiText'
import { useTheme } from '@/ui/theme/useTheme'

import { CopyButton } from './CopyButton'

export interface UiInfoFieldProps {
  /** Translated already */
  label: string
  value?: string
  copyable?: boolean
  /** Told first; the copying does not wait for it. */
  onPressCopy?: () => void
  /** Lets a long value wrap. */
  manyRow?: boolean
}

export function UiInfoField({
  label,
  value = '',
  copyable = false,
  onPressCopy,
  manyRow = false,
}: UiInfoFieldProps) {
  const { colors } = useTheme()

  return (
    <View
      style={[styles.box, { borderColor: colors.inputsBorder, backgroundColor: colors.inputsBackground }]}
    >
      <View style={styles.texts}>
        <UiText size={12} color="inputsPlaceholder" numberOfLines={1}>
          {label}
        </UiText>
        <AmpBlockView>
          <UiText size={16} color="inputsText" numberOfLines={manyRow ? undefined : 1}>
            {value}
          </UiText>
        </AmpBlockView>
      </View>
      {copyable && <CopyButton label={label} value={value} onPress={onPressCopy} />}
    </View>
  )
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 56,
    paddingVertical: 7,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 8,
  },
  texts: { flex: 1, gap: 4 },
})
