import { createContext, type ReactNode } from 'react'
import { StyleSheet, Text, type StyleProp, type TextProps, type TextStyle } from 'react-native'

import { FittingText } from '@/device/FittingText'
import { i18n, type MessageKey, type TranslateOptions } from '@/i18n/i18n'
import { useLocale } from '@/i18n/useLocale'
import { resolveColor, type Color } from '@/ui/theme/theme'
import { tablet } from '@/ui/theme/tokens'
import { useTheme } from '@/ui/theme/useTheme'

import { isJapaneseFont, resolveFont, resolveFontLineHeight, type FontName } from './fonts'

/** A text that may be no key needs itself as children, to be shown as it is. */
type Content = { tx?: MessageKey; children?: ReactNode } | { tx: string; children: ReactNode }

export type UiTextProps = Content &
  Pick<
    TextProps,
    | 'accessible'
    | 'adjustsFontSizeToFit'
    | 'aria-hidden'
    | 'aria-label'
    | 'aria-live'
    | 'ellipsizeMode'
    | 'minimumFontScale'
    | 'nativeID'
    | 'numberOfLines'
    | 'onLayout'
    | 'onPress'
    | 'onPressIn'
    | 'onPressOut'
    | 'onTextLayout'
    | 'role'
    | 'testID'
  > & {
    txOptions?: TranslateOptions
    color?: Color
    size?: number
    lineHeight?: number
    font?: FontName
    fontFamily?: string
    uppercase?: boolean
    capitalize?: boolean
    strikethrough?: boolean
    center?: boolean
    /** Where the platform can: equally long, as centred ones always are, or only without a lone last word. */
    lines?: 'even' | 'no-widow'
    right?: boolean
    /** Lies under what the other props say. */
    style?: StyleProp<TextStyle>
  }

const standardLineHeights: Readonly<Partial<Record<number, number>>> = {
  10: 10,
  12: 16.8,
  14: 19.6,
  16: 19.2,
  24: 28.8,
  32: 38.4,
}

/** Large type is set a little tighter, Japanese never. */
const TIGHT_FROM = 20

/** What accents and descenders need, in font sizes. */
const GLYPH_HEIGHT = 1.15

/** A text held to one line is clipped at its box. So a tight line gets a higher box that takes no more room. */
function unclipped(lineHeight: number, fontSize: number): TextStyle | undefined {
  const overhang = Math.ceil((fontSize * GLYPH_HEIGHT - lineHeight) / 2)
  return overhang > 0 ? { lineHeight: lineHeight + 2 * overhang, marginVertical: -overhang } : undefined
}

/** Whether the caller stands inside a sentence, where a control can only be a text. */
export const InsideText = createContext(false)

// Read by browsers only; phones balance by the break strategy. Japanese has no blanks between its words.
const balanced: TextStyle & { textWrap: string; wordBreak: string } = {
  textWrap: 'balance',
  wordBreak: 'auto-phrase',
}

const withoutWidow: TextStyle & { textWrap: string; wordBreak: string } = {
  textWrap: 'pretty',
  wordBreak: 'auto-phrase',
}

export function UiText({
  tx,
  txOptions,
  children,
  color = 'text',
  size = 14,
  lineHeight,
  font = 'regular',
  fontFamily,
  uppercase = false,
  capitalize = false,
  strikethrough = false,
  center = false,
  lines = center ? 'even' : undefined,
  right = false,
  style,
  ...textProps
}: UiTextProps) {
  const theme = useTheme()
  const { locale } = useLocale()
  const family = fontFamily ?? resolveFont(font, locale)
  const japanese = isJapaneseFont(family)

  const fontSize = tablet ? size + 3 : size
  const standard = standardLineHeights[size]
  const wanted = standard === undefined ? StyleSheet.flatten(style)?.lineHeight : (lineHeight ?? standard)
  const grown = tablet && wanted !== undefined ? (wanted * fontSize) / size : wanted
  const height = resolveFontLineHeight('android', family, fontSize, grown)
  const content = (tx && i18n.find(tx, { ...txOptions, locale })) || children
  const Drawn = textProps.adjustsFontSizeToFit ? FittingText : Text
  const live = textProps['aria-live']

  return (
    <Drawn
      {...textProps}
      // On a phone only a view translates `aria-live` by itself.
      accessibilityLiveRegion={live === 'off' ? 'none' : live}
      // A control says what it is. What is pressed without saying so only counts the presses, and is no link.
      role={textProps.role ?? (textProps.onPress && 'none')}
      selectable={false}
      suppressHighlighting
      textBreakStrategy={lines && 'balanced'}
      style={[
        size >= TIGHT_FROM && !japanese && { letterSpacing: fontSize * -0.01 },
        lines === 'even' && balanced,
        lines === 'no-widow' && withoutWidow,
        style,
        {
          color: resolveColor(theme, color),
          fontSize,
          fontFamily: family,
          textTransform: uppercase ? 'uppercase' : capitalize ? 'capitalize' : 'none',
          backgroundColor: 'transparent',
          textDecorationLine: strikethrough ? 'line-through' : 'none',
        },
        (center || right) && { textAlign: right ? 'right' : 'center' },
        height !== undefined && { lineHeight: height },
        height !== undefined && textProps.numberOfLines === 1 && unclipped(height, fontSize),
      ]}
    >
      {typeof content === 'string' ? content : <InsideText value>{content}</InsideText>}
    </Drawn>
  )
}
