import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'

import type { TranslateOptions } from '@/i18n/i18n'
import { UiText } from '@/ui/text/UiText'

interface ButtonLabelProps {
  /** A message key or a text; anything else is shown as it is. */
  children: ReactNode
  txOptions?: TranslateOptions
  size: number
  color: string
  uppercase?: boolean
}

/** Gives way to the icons beside it, and wraps where it is too long. */
export function ButtonLabel({ children, txOptions, size, color, uppercase }: ButtonLabelProps) {
  if (typeof children !== 'string') return children
  return (
    <UiText
      tx={children}
      txOptions={txOptions}
      size={size}
      color={color}
      uppercase={uppercase}
      center
      style={styles.label}
    >
      {children}
    </UiText>
  )
}

const styles = StyleSheet.create({ label: { flexShrink: 1 } })
