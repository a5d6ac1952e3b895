import { useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'

import { useLocale } from '@/i18n/useLocale'
import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { BaseAmountInput, type BaseAmountInputProps } from '@/ui/inputs/BaseAmountInput'
import { EFonts, resolveFont } from '@/ui/text/fonts'
import { tabularFigures } from '@/ui/theme/tokens'
import { useTheme } from '@/ui/theme/useTheme'

interface AmountFieldProps extends Pick<
  BaseAmountInputProps,
  'ref' | 'decimalDigits' | 'editable' | 'autoFocus' | 'onFocus' | 'onBlur'
> {
  label: string
  amount: string
  onChangeAmount?: (amount: string) => void
}

const LARGEST = 24
const SMALLEST = 12
/** Width of a figure, in ems of the widest of the app's fonts. */
const FIGURE = 0.65

/** A large amount without a frame of its own. A long one is set smaller, so that all its digits stay in view. */
export function AmountField({ label, amount, onChangeAmount, ...field }: AmountFieldProps) {
  const { colors } = useTheme()
  const { locale } = useLocale()
  const { fontScale } = useWindowDimensions()
  const [width, setWidth] = useState(Infinity)
  const fitting = Math.floor(width / (Math.max(1, amount.length) * FIGURE * fontScale))

  return (
    <AmpBlockView>
      <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
        <BaseAmountInput
          {...field}
          aria-label={label}
          accessibilityHint={label}
          value={amount}
          onChangeText={(text) => onChangeAmount?.(text.replace(/^0+/, '0'))}
          placeholder="0"
          placeholderTextColor={colors.inputsPlaceholder}
          cursorColor={colors.inputsText}
          selectionColor={colors.textGray}
          style={[
            styles.field,
            {
              color: colors.inputsText,
              fontFamily: resolveFont(EFonts.medium, locale),
              fontSize: Math.max(SMALLEST, Math.min(LARGEST, fitting)),
            },
          ]}
        />
      </View>
    </AmpBlockView>
  )
}

const styles = StyleSheet.create({
  field: {
    ...tabularFigures,
    minHeight: 32,
    padding: 0,
    textAlign: 'right',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
})
