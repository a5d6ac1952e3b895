import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'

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
const shrinking = { numberOfLines: 1, adjustsFontSizeToFit: true, minimumFontScale: 0.7 }

/** Gives way to the icons beside it. Where it is too long it wraps, but a single word shrinks. */
export function ButtonLabel({ children, txOptions, size, color, uppercase }: ButtonLabelProps) {
  const { locale } = useLocale()
  if (typeof children !== 'string') return children
  const text = i18n.find(children, { ...txOptions, locale }) || children
  return (
    <UiText
      size={size}
      color={color}
      uppercase={uppercase}
      center
      {...(oneWord.test(text) && shrinking)}
      style={styles.label}
    >
      {text}
    </UiText>
  )
}

const styles = StyleSheet.create({ label: { flexShrink: 1, minWidth: 0 } })
