import { useState, type ReactNode } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'

import { i18n, type TranslateOptions } from '@/i18n/i18n'
import { useLocale } from '@/i18n/useLocale'
import { useBox } from '@/ui/layout/useBox'
import { UiText } from '@/ui/text/UiText'
import { widthInEms } from '@/ui/text/widthInEms'

import { useSharedScale } from './LabelGroup'

interface ButtonLabelProps {
  /** A message key or a text; anything else is shown as it is. */
  children: ReactNode
  txOptions?: TranslateOptions
  size: number
  color: string
  uppercase?: boolean
}

/** Latin or Cyrillic: Japanese has no blanks, and wraps anywhere. */
const oneWord = /^[A-Za-zÀ-ɏЀ-ӿ]+$/
const STEP_DOWN = 2
const shrinking = { numberOfLines: 1, adjustsFontSizeToFit: true }
const SMALLEST = 0.7
/** A word that is squeezed more than this has been shrunk to its box; less may be a rough guess of its width. */
const SQUEEZED = 0.92

/** Gives way to the icons beside it. Where it is too long it shrinks, and only if that is not enough it wraps. */
export function ButtonLabel({ children, txOptions, size, color, uppercase }: ButtonLabelProps) {
  const { locale } = useLocale()
  const { width, fontScale } = useWindowDimensions()
  const [tight, setTight] = useState<{ fitting: string; scale: number }>()
  const text = typeof children === 'string' ? i18n.find(children, { ...txOptions, locale }) || children : ''
  const fitting = `${text} in ${width}`
  const own = tight?.fitting === fitting ? tight.scale : 1
  const scale = useSharedScale(own)
  const isWord = oneWord.test(text)
  const drawn = size * scale
  const box = useBox((label) => {
    if (label.width === 0 || own < 1) return
    const inFull = widthInEms(text) * drawn * fontScale
    if (isWord && label.width < inFull * SQUEEZED) {
      setTight({ fitting, scale: Math.max(SMALLEST / fontScale, (scale * label.width) / inFull) })
    }
    if (!isWord && label.height > 2 * drawn * fontScale) {
      setTight({ fitting, scale: (size - STEP_DOWN) / size })
    }
  })
  if (typeof children !== 'string') return children

  return (
    <View {...box} style={styles.label}>
      <UiText
        {...(scale < 1 ? { size: drawn, lineHeight: drawn * 1.2 } : { size })}
        color={color}
        uppercase={uppercase}
        center
        {...(isWord && shrinking)}
      >
        {text}
      </UiText>
    </View>
  )
}

const styles = StyleSheet.create({ label: { flexShrink: 1, minWidth: 0 } })
