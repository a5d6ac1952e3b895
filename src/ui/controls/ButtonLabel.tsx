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

/** One line; it gives way to the icons beside it. */
export function ButtonLabel({ children, txOptions, size, color, uppercase }: ButtonLabelProps) {
  if (typeof children !== 'string') return children
  return (
    <UiText
      tx={children}
      txOptions={txOptions}
      size={size}
      color={color}
      uppercase={uppercase}
      numberOfLines={1}
      style={styles.label}
    >
      {children}
    </UiText>
  )
}

const styles = StyleSheet.create({ label: { flexShrink: 1 } })
