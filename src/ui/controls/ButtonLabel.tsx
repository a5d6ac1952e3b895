import { useState, type ReactNode } from 'react'
import { StyleSheet, useWindowDimensions, type LayoutChangeEvent } from 'react-native'

import { i18n, type TranslateOptions } from '@/i18n/i18n'
import { useLocale } from '@/i18n/useLocale'
import { UiText } from '@/ui/text/UiText'

interface ButtonLabelProps {
  /** A message key or a text; anything else is shown as it is. */
  children: ReactNode
  txOptions?: TranslateOptions
  size: number
  color: string
  uppercase?: boolean
}

/** Latin or Cyrillic: Japanese has no blanks, and wraps anywhere. */
const oneWord = /^[A-Za-zÀ-ÿА-я]+$/
const STEP_DOWN = 2
const shrinking = { numberOfLines: 1, adjustsFontSizeToFit: true }

/** Gives way to the icons beside it. Where it is too long it shrinks, and only if that is not enough it wraps. */
export function ButtonLabel({ children, txOptions, size, color, uppercase }: ButtonLabelProps) {
  const { locale } = useLocale()
  const { width, fontScale } = useWindowDimensions()
  const [tooLong, setTooLong] = useState<string>()
  if (typeof children !== 'string') return children
  const text = i18n.find(children, { ...txOptions, locale }) || children
  const fitting = `${text} in ${width}`
  const smaller = size - STEP_DOWN

  function noteWrap({ nativeEvent: { layout } }: LayoutChangeEvent) {
    if (layout.width > 0 && layout.height > 2 * size * fontScale) setTooLong(fitting)
  }

  return (
    <UiText
      {...(tooLong === fitting ? { size: smaller, lineHeight: smaller * 1.2 } : { size })}
      color={color}
      uppercase={uppercase}
      center
      {...(oneWord.test(text) && shrinking)}
      onLayout={noteWrap}
      style={styles.label}
    >
      {text}
    </UiText>
  )
}

const styles = StyleSheet.create({ label: { flexShrink: 1, minWidth: 0 } })
