import type { ComponentType } from 'react'
import { Text, type TextProps } from 'react-native'

/** A text that heeds `adjustsFontSizeToFit`. */
export const FittingText: ComponentType<TextProps> = Text
