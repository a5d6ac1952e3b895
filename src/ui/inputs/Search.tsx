/*
 * Draws a search field with a magnifier, a button that clears it and an optional cancel link. The
 * text lives in the native field, which gets no `value`; the component only remembers whether
 * there is any and whether the field has the focus. Typing, clearing and cancelling all report
 * through `change`, so the caller's query and the clear button stay in step.
 */
import { useEffect, useRef, useState } from 'react'
import {
  Pressable,
  StyleSheet,
  TextInput,
  type StyleProp,
  type TextInputInstance,
  type TextStyle,
  View,
} from 'react-native'

import { useLocale } from '@/i18n/useLocale'
import { UiLink } from '@/ui/controls/UiLink'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { Icon } from '@/ui/icons/Icon'
import { UiRow } from '@/ui/layout/UiRow'
import { EFonts, resolveFont } from '@/ui/text/fonts'
import { flex1 } from '@/ui/theme/tokens'
import { useTheme } from '@/ui/theme/useTheme'

export interface SearchProps {
  /** Told every change, as typed; the empty text when the field is cleared or cancelled */
  onChangeText?: (text: string) => void
  onFocus?: () => void
  onBlur?: () => void
  onCancel?: () => void
  /** Takes the focus once the screen has settled. */
  visibleCancelButtonOnLoad?: boolean
  /**
   * Decides alone whether the cancel link is drawn; `visibleCancelButtonOnLoad` only moves the
   * focus.
   */
  visibleCancelButton?: boolean
  placeholder?: string
  inputStyles?: StyleProp<TextStyle>
  autoFocus?: boolean
  size?: 'small' | 'medium'
  iconIsGray?: boolean
  testID?: string
}

/**
 * Milliseconds to wait before the delayed focus.
 */
const SETTLED = 600

export function Search({
  onChangeText,
  onFocus,
  onBlur,
  onCancel,
  visibleCancelButtonOnLoad = false,
  visibleCancelButton = true,
  placeholder,
  inputStyles,
  autoFocus = true,
  size = 'small',
  iconIsGray = false,
  testID,
}: SearchProps) {
  const { colors } = useTheme()
  const { t, locale } = useLocale()
  const input = useRef<TextInputInstance>(null)
  // Starts false because the field starts empty; it shows or hides the clear button.
  const [hasText, setHasText] = useState(false)
  const [focused, setFocused] = useState(false)

  // `autoFocus` works independently of this delay. The cleanup stops the timer if the component
  // goes away or the prop changes within the wait.
  useEffect(() => {
    if (!visibleCancelButtonOnLoad) return
    const timer = setTimeout(() => input.current?.focus(), SETTLED)
    return () => clearTimeout(timer)
  }, [visibleCancelButtonOnLoad])

  function change(text: string) {
    setHasText(text !== '')
    onChangeText?.(text)
  }

  // Both steps are needed: the first empties the native field, the second hides the button and
  // tells the caller, without counting on the field to report its own clearing.
  function clear() {
    input.current?.clear()
    change('')
  }

  // A press anywhere in the box, also beside the text, focuses the field. The box itself is not
  // accessible, so that a screen reader reaches the field and the clear button one by one.
  return (
    <UiRow offset={16} styleContainer={[styles.row, { height: size === 'medium' ? 40 : 36 }]}>
      <Pressable
        accessible={false}
        tabIndex={-1}
        onPress={() => input.current?.focus()}
        style={[
          styles.box,
          {
            borderColor: focused ? colors.inputsFocusBorder : colors.inputsBorder,
            backgroundColor: colors.inputsBackground,
          },
        ]}
      >
        <View style={styles.icon}>
          <Icon name="search" size={16} color={iconIsGray ? 'inputsPlaceholder' : 'inputsText'} />
        </View>
        <TextInput
          ref={input}
          testID={testID}
          aria-label={placeholder}
          placeholder={placeholder}
          placeholderTextColor={colors.inputsPlaceholder}
          onChangeText={change}
          onFocus={() => {
            setFocused(true)
            onFocus?.()
          }}
          onBlur={() => {
            setFocused(false)
            onBlur?.()
          }}
          autoFocus={autoFocus}
          autoCapitalize="none"
          autoComplete="off"
          autoCorrect={false}
          inputMode="search"
          cursorColor={colors.inputsText}
          selectionColor={colors.inputsText}
          style={[
            styles.text,
            { color: colors.inputsText, fontFamily: resolveFont(EFonts.regular, locale) },
            inputStyles,
          ]}
        />
        {hasText && (
          <UiTouchable
            role="button"
            aria-label={t('address-book.address-details.delete-address.alert.button-delete')}
            hitSlop={5}
            onPress={clear}
            style={styles.clear}
          >
            <Icon name="x" size={16} color="textGray" />
          </UiTouchable>
        )}
      </Pressable>
      {visibleCancelButton && (
        <UiLink
          size={14}
          onPress={() => {
            // The caller hears the empty text before `onCancel`, so a handler that closes the
            // search finds the query already reset.
            clear()
            input.current?.blur()
            onCancel?.()
          }}
        >
          search.cancel
        </UiLink>
      )}
    </UiRow>
  )
}

/**
 * The icon begins at 12 and is 16 wide, so it ends at 28; the text's left padding of 40 leaves a
 * gap of 12. The icon ignores touches, which lets a tap on it reach the box. The outline has no
 * width because the border colour shows the focus.
 */
const styles = StyleSheet.create({
  row: { alignItems: 'center' },
  box: {
    ...flex1,
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderRadius: 8,
  },
  icon: { position: 'absolute', left: 12, pointerEvents: 'none' },
  text: {
    ...flex1,
    minWidth: 0,
    height: '100%',
    paddingVertical: 0,
    paddingLeft: 40,
    fontSize: 14,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  clear: { alignSelf: 'stretch', justifyContent: 'center', paddingHorizontal: 12 },
})
