import { use, useState } from 'react'
import { StyleSheet } from 'react-native'

import { browser } from '@/device/browser'
import { links } from '@/device/links'
import type { FontName } from '@/ui/text/fonts'
import { InsideText, UiText, type UiTextProps } from '@/ui/text/UiText'
import { resolveColor, type Color } from '@/ui/theme/theme'
import { alignSelfCenter, alignSelfEnd } from '@/ui/theme/tokens'
import { useTheme } from '@/ui/theme/useTheme'

import { Preloader } from './Preloader'
import { UiTouchable } from './UiTouchable'
import { useSinglePress, type PressHandler } from './useSinglePress'

export interface UiLinkProps {
  /** A message key or a text. */
  children: string
  onPress?: PressHandler
  /** Opened after `onPress`. */
  href?: string
  openInApp?: boolean
  loading?: boolean
  size?: number
  font?: FontName
  color?: Color
  uppercase?: boolean
  numberOfLines?: number
  center?: boolean
  right?: boolean
  testID?: string
}

/** Stands by itself, or inside a sentence. */
export function UiLink({
  children,
  onPress,
  href,
  openInApp = false,
  loading = false,
  size = 16,
  color = 'link',
  numberOfLines = 1,
  ...textProps
}: UiLinkProps) {
  const theme = useTheme()
  const insideText = use(InsideText)

  async function follow() {
    try {
      await onPress?.()
      if (href) await (openInApp ? browser : links).open(href)
    } catch {
      // Nothing on the phone opens this address: the page stays as it is.
    }
  }

  if (loading) return <Preloader color={resolveColor(theme, color)} />

  const text = { ...textProps, tx: children, children, size, color }
  if (insideText) return <InlineLink {...text} follow={follow} />
  // As wide as its text: a press beside it is not meant for it.
  const place = textProps.right ? alignSelfEnd : textProps.center && alignSelfCenter
  return (
    <UiTouchable role="link" hitSlop={REACH} onPress={follow} style={[styles.alone, place]}>
      <UiText {...text} numberOfLines={numberOfLines} />
    </UiTouchable>
  )
}

/** A line of text is lower than a fingertip. */
const REACH = { top: 14, bottom: 14, left: 8, right: 8 }

function InlineLink({ follow, ...text }: UiTextProps & { follow: PressHandler }) {
  const [pressed, setPressed] = useState(false)
  const press = useSinglePress(follow)

  return (
    <UiText
      {...text}
      {...pressedByKeyboard(press)}
      role="link"
      onPress={press}
      onPressIn={() => setPressed(true)}
      onPressOut={() => setPressed(false)}
      style={pressed && styles.pressed}
    />
  )
}

/** Browsers press a text with the pointer only; phones take no notice of this. */
function pressedByKeyboard(press: () => unknown) {
  return { onKeyDown: ({ key }: { key: string }) => key === 'Enter' && press() }
}

const styles = StyleSheet.create({ alone: { maxWidth: '100%' }, pressed: { opacity: 0.8 } })
