import { memo, useState, type ComponentType, type ReactNode } from 'react'
import {
  StyleSheet,
  TextInput,
  useWindowDimensions,
  View,
  type BlurEvent,
  type FocusEvent,
  type StyleProp,
  type TextInputProps,
  type TextStyle,
} from 'react-native'
import Animated from 'react-native-reanimated'

import { isAndroid } from '@/core/platform'
import { useLocale } from '@/i18n/useLocale'
import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { EFonts, isJapaneseFont, resolveFont } from '@/ui/text/fonts'
import { useTheme } from '@/ui/theme/useTheme'
import { useTransition } from '@/ui/theme/useTransition'

import type { BaseAmountInputProps } from './BaseAmountInput'
import { UiEyeIcon } from './UiEyeIcon'

/** Settings of the platform's text field; an amount field also takes its decimals. */
type FieldProps = TextInputProps & Pick<BaseAmountInputProps, 'decimalDigits' | 'ref'>

export interface UiInputProps {
  /** Floats above the text; translated already */
  label?: string
  onChangeText?: (text: string) => void
  onFocus?: (event: FocusEvent) => void
  onBlur?: (event: BlurEvent) => void
  /** Handed to the platform's text field. The caller owns the text and passes it as `value`. */
  inputProps?: FieldProps
  disabled?: boolean
  /** "number" keeps only the digits 0 to 9. */
  type?: 'text' | 'number'
  /** Shown in place of the field's own text */
  controlledValue?: string
  inputStyle?: StyleProp<TextStyle>
  /** Stands at the right end. */
  children?: ReactNode
  TextInputComponent?: ComponentType<FieldProps>
  error?: boolean
  /** Makes a button of the whole field while it is disabled. */
  onPressDisabled?: () => void
  /** Of the bordered box */
  testID?: string
}

const SHOW = 'borrow.how-it-works.ltv-tiers.show-more'
const HIDE = 'borrow.how-it-works.ltv-tiers.show-less'

export const UiInput = memo(function UiInput({
  label = '',
  onChangeText,
  onFocus,
  onBlur,
  inputProps = {},
  disabled = false,
  type = 'text',
  controlledValue,
  inputStyle,
  children,
  TextInputComponent = TextInput,
  error = false,
  onPressDisabled,
  testID,
}: UiInputProps) {
  const { colors } = useTheme()
  const { t, locale } = useLocale()
  const { fontScale } = useWindowDimensions()
  const [ownText, setOwnText] = useState('')
  const [focused, setFocused] = useState(false)
  const [hidden, setHidden] = useState(inputProps.secureTextEntry === true)
  const labelTransition = useTransition<TextStyle>(['top', 'fontSize', 'lineHeight'])
  const borderTransition = useTransition(['borderColor'])

  const accept = (text: string) => (type === 'number' ? text.replace(/[^0-9]/g, '') : text)
  const text = controlledValue ?? accept(inputProps.value ?? ownText)
  const raised = focused || text !== ''
  const fontFamily = resolveFont(EFonts.regular, locale)
  const japanese = isJapaneseFont(fontFamily)
  const labelSize = raised ? 12 : 14
  // With larger type the label needs more room above the text, and both need a higher box.
  const growth = Math.max(0, fontScale - 1)
  const height = 56 + 28 * growth
  const isButton = disabled && onPressDisabled !== undefined
  const restingBorder = error ? colors.textError : colors.inputsBorder

  const endStyle: StyleProp<TextStyle> = [inputProps.secureTextEntry && styles.hideable, inputStyle]

  const field = (
    <Animated.View
      testID={testID}
      style={[
        styles.box,
        {
          height,
          backgroundColor: colors.inputsBackground,
          borderColor: focused ? colors.inputsFocusBorder : restingBorder,
        },
        isButton && styles.untouchable,
        borderTransition,
      ]}
    >
      <TextInputComponent
        aria-label={label}
        // Of a field that holds text Android tells the text in place of the name.
        accessibilityHint={label}
        autoCorrect={false}
        cursorColor={colors.inputsText}
        selectionColor={isAndroid ? colors.textGray : colors.inputsText}
        {...inputProps}
        value={text}
        secureTextEntry={hidden}
        editable={disabled ? false : inputProps.editable}
        {...(isButton && { tabIndex: -1 })}
        onChangeText={(changed) => {
          if (disabled) return
          const accepted = accept(changed)
          setOwnText(accepted)
          onChangeText?.(accepted)
        }}
        onFocus={(event) => {
          if (disabled) return
          setFocused(true)
          onFocus?.(event)
        }}
        onBlur={(event) => {
          setFocused(false)
          if (!disabled) onBlur?.(event)
        }}
        style={[
          styles.text,
          {
            height,
            paddingTop: 24 + 12 * growth,
            color: colors.inputsText,
            fontFamily,
          },
          endStyle,
        ]}
      />
      <Animated.Text
        aria-hidden
        numberOfLines={1}
        adjustsFontSizeToFit
        style={[
          styles.label,
          japanese && styles.naturalLabel,
          {
            // As the text does, it ends before what stands there.
            right: StyleSheet.flatten(endStyle)?.paddingEnd ?? 16,
            top: raised ? 10 : 22 + 7 * growth,
            fontSize: labelSize,
            lineHeight: japanese ? undefined : labelSize,
            color: colors.inputsPlaceholder,
            fontFamily,
          },
          labelTransition,
        ]}
      >
        {label}
      </Animated.Text>
      <View style={styles.slot}>
        {children}
        {inputProps.secureTextEntry && (
          <UiTouchable
            role="button"
            aria-label={`${t(hidden ? SHOW : HIDE)}: ${label}`}
            disabled={disabled}
            hitSlop={10}
            onPress={() => setHidden(!hidden)}
            style={styles.eye}
          >
            <UiEyeIcon open={!hidden} />
          </UiTouchable>
        )}
      </View>
    </Animated.View>
  )

  return (
    <AmpBlockView>
      {isButton ? (
        <UiTouchable role="button" aria-label={label} aria-valuetext={text} onPress={onPressDisabled}>
          {field}
        </UiTouchable>
      ) : (
        field
      )}
    </AmpBlockView>
  )
})

const styles = StyleSheet.create({
  box: { borderWidth: 1, borderRadius: 8 },
  untouchable: { pointerEvents: 'none' },
  text: {
    paddingBottom: 0,
    paddingHorizontal: 16,
    fontSize: 16,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  hideable: { paddingEnd: 41 },
  label: {
    position: 'absolute',
    left: 16,
    // The line is as high as its capitals need; what hangs below them would be cut.
    marginTop: -4,
    paddingVertical: 4,
    pointerEvents: 'none',
  },
  // Its higher line has that room already, and would push it below the middle.
  naturalLabel: { paddingVertical: 0 },
  slot: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: 16,
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  eye: { width: 25, height: 25, alignItems: 'center', justifyContent: 'center' },
})
