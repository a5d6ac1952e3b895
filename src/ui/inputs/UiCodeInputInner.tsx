/*
 * Draws a row of cells for a numeric code and lays one nearly invisible text field over them,
 * which takes the keys, pasted text and autofill. The owner holds the digits: `change` cleans the
 * text and hands it up through `onChangeText`, and the cells are drawn from the `value` that comes
 * back. `reported` links the change handler with the effect: the handler sets it when a full code
 * is reported, and the effect clears it once `value` is short again.
 */
import { memo, useEffect, useImperativeHandle, useRef, useState, type Ref } from 'react'
import { StyleSheet, TextInput, View, type TextInputInstance } from 'react-native'
import Animated from 'react-native-reanimated'

import { isAndroid } from '@/core/platform'
import { useLocale } from '@/i18n/useLocale'
import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { UiText } from '@/ui/text/UiText'
import { useTheme } from '@/ui/theme/useTheme'
import { useTransition } from '@/ui/theme/useTransition'

export interface UiCodeInputRef {
  focus: () => void
}

export interface UiCodeInputInnerProps {
  /** The digits entered so far */
  value: string
  /**
   * Gets digits only, at most `length` of them. The owner has to pass them back as `value`, or the
   * cells stay as they were.
   */
  onChangeText: (digits: string) => void
  /** Told once each time that the last cell is filled */
  onCodeFilled?: (code: string) => void
  /** Number of cells, the same for the life of the field */
  length?: number
  /** For a PIN: dots in place of digits, no autofill */
  secure?: boolean
  /** Which code the system should offer */
  codeType?: 'totp' | 'email'
  error?: boolean
  /**
   * Also holds back `onCodeFilled`, so a form that is sending is not sent again.
   */
  disabled?: boolean
  autoFocus?: boolean
  testID?: string
  ref?: Ref<UiCodeInputRef>
}

export const UiCodeInputInner = memo(function UiCodeInputInner({
  value,
  onChangeText,
  onCodeFilled,
  length = 6,
  secure = false,
  codeType = 'email',
  error = false,
  disabled = false,
  autoFocus = false,
  testID,
  ref,
}: UiCodeInputInnerProps) {
  const { t, locale } = useLocale()
  const input = useRef<TextInputInstance>(null)
  // A ref, not state: nothing drawn depends on it, and a second change before the next render must
  // already see it set.
  const reported = useRef(false)
  const [focused, setFocused] = useState(false)

  // The owner can focus the field but does not get hold of it. The ref is read at the call, so the
  // handle never has to be rebuilt.
  useImperativeHandle(ref, () => ({ focus: () => input.current?.focus() }), [])

  const full = value.length >= length
  // Follows the owner's value, not the typed text, so emptying the code from outside also makes
  // the next filling count. Going straight from one full code to another leaves `full` true, and
  // nothing is reported again.
  useEffect(() => {
    if (!full) reported.current = false
  }, [full])

  // No length limit on the field itself: it would cut "12 34 56" before the blanks are gone.
  function change(text: string) {
    // With six cells "12 34 56 789" loses its blanks first and is then cut to "123456".
    const digits = text.replace(/[^0-9]/g, '').slice(0, length)
    onChangeText(digits)
    // A full code that comes while the field is disabled does not set `reported`, so it does not
    // use up the report.
    if (digits.length < length || reported.current || !onCodeFilled || disabled) return
    // Set before the frame is awaited; otherwise two changes within one frame would both be
    // reported.
    reported.current = true
    // A frame later, the owner has had a chance to render the digits it was just given.
    requestAnimationFrame(() => onCodeFilled(digits))
  }

  // The cell that the next digit goes to: with six cells, "123" gives index 3. A full code would
  // give 6, which no cell has, so the last one stays lit.
  const active = Math.min(value.length, length - 1)
  // Used on Android only, and not for a PIN, which turns autofill off.
  const appCodeHint = codeType === 'totp' ? '2fa-app-otp' : 'email-otp'
  const codeName = codeType === 'totp' ? 'tfa-form.fields.code' : 'activate-account-screen.token'
  const englishName = secure ? 'PIN input' : 'Code input'
  const name = locale === 'en' ? englishName : t(secure ? 'card.settings.set-pin.title' : codeName)

  return (
    <AmpBlockView>
      <View>
        <View aria-hidden style={styles.cells}>
          {Array.from({ length }, (_, index) => (
            <Cell
              key={index}
              digit={value[index]}
              secure={secure}
              active={focused && index === active}
              error={error}
            />
          ))}
        </View>
        <TextInput
          ref={input}
          testID={testID}
          aria-label={name}
          accessibilityHint={name}
          value={value}
          onChangeText={change}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          editable={!disabled}
          autoFocus={autoFocus}
          secureTextEntry={secure}
          keyboardType="number-pad"
          autoCorrect={false}
          disableFullscreenUI
          caretHidden
          cursorColor="transparent"
          selectionColor="transparent"
          autoComplete={secure ? 'off' : isAndroid ? appCodeHint : 'one-time-code'}
          textContentType={secure ? 'none' : 'oneTimeCode'}
          style={[styles.input, disabled && styles.untouchable]}
        />
      </View>
    </AmpBlockView>
  )
})

interface CellProps {
  /**
   * Undefined for the cells past the end of the value, which show a cursor or a dash.
   */
  digit: string | undefined
  secure: boolean
  active: boolean
  error: boolean
}

function Cell({ digit, secure, active, error }: CellProps) {
  const { colors } = useTheme()
  const borderTransition = useTransition(['borderColor'])
  const lit = digit !== undefined || active
  // An error wins over focus and over a filled cell.
  const borderColor = error ? colors.textError : lit ? colors.inputsFocusBorder : colors.inputsBorder

  return (
    <Animated.View
      style={[styles.cell, { borderColor, backgroundColor: colors.inputsBackground }, borderTransition]}
    >
      {digit === undefined ? (
        active ? (
          <View style={[styles.cursor, { backgroundColor: colors.inputsText }]} />
        ) : (
          <UiText size={14} lineHeight={22} font="medium" color="inputsPlaceholder">
            –
          </UiText>
        )
      ) : secure ? (
        <View style={[styles.dot, { backgroundColor: colors.inputsText }]} />
      ) : (
        <UiText size={20} font="medium" color="inputsText" style={styles.digit}>
          {digit}
        </UiText>
      )}
    </Animated.View>
  )
}

/**
 * The text field comes after the cells and is stretched over them, so a tap on a cell lands in it.
 * While disabled it lets touches through.
 */
const styles = StyleSheet.create({
  cells: { flexDirection: 'row', justifyContent: 'center', gap: 8 },
  // Six of them just fit a small phone; inside a card they are a little narrower there.
  cell: {
    flexShrink: 1,
    width: 48,
    height: 48,
    borderWidth: 1,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
  cursor: { width: 2, height: 16, borderRadius: 1 },
  dot: { width: 12, height: 12, borderRadius: 6 },
  digit: { lineHeight: 28 },
  input: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 20,
    right: 20,
    color: 'transparent',
    // Covers what a phone draws around text of its own accord. What has no opacity at all does not exist for
    // Android's screen readers.
    opacity: 0.01,
  },
  untouchable: { pointerEvents: 'none' },
})
