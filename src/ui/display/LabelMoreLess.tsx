import type { ReactNode } from 'react'

import { toDecimal } from '@/core/decimal'
import { Icon } from '@/ui/icons/Icon'
import { UiRow } from '@/ui/layout/UiRow'
import type { FontName } from '@/ui/text/fonts'
import { UiText } from '@/ui/text/UiText'
import { tabularFigures } from '@/ui/theme/tokens'

import { UiLabel } from './UiLabel'

type Value = string | number

export interface LabelMoreLessProps {
  /** Its sign tells the direction; without it `more` does. */
  value?: Value
  more?: boolean
  label?: string | ((value: Value | undefined) => string)
  /** Takes the place of the label. */
  children?: ReactNode
  withIcons?: boolean
  /** Coloured text in place of a pill */
  asText?: boolean
  size?: 's' | 'm'
  textSize?: number
  textFont?: FontName
  minWidth?: number
}

const sizes = { s: { text: 12, height: 18 }, m: { text: 14, height: 22 } }

/** A change of a price or a balance: green and up, red and down. */
export function LabelMoreLess({
  value,
  more = false,
  label,
  children,
  withIcons = true,
  asText = false,
  size = 's',
  textSize = sizes[size].text,
  textFont,
  minWidth,
}: LabelMoreLessProps) {
  const up = value === undefined ? more : toDecimal(value).greaterThanOrEqualTo(0)
  const text = children ?? (typeof label === 'function' ? label(value) : label)

  // What the arrow and the colour say of a figure without a sign.
  const spoken = !up && typeof text === 'string' && /^\d/.test(text) ? `-${text}` : undefined

  const arrow = (color: string) =>
    withIcons && <Icon name={up ? 'arrow-up' : 'arrow-down'} size={8} strokeWidth={4} color={color} />

  if (asText) {
    return (
      <UiRow offset={4} styleContainer={{ alignItems: 'center' }}>
        {arrow(up ? 'rgb(0, 128, 0)' : 'rgb(255, 0, 0)')}
        <UiText
          aria-label={spoken}
          size={textSize}
          font={textFont}
          color={up ? 'textSuccess' : 'textError'}
          style={tabularFigures}
        >
          {text}
        </UiText>
      </UiRow>
    )
  }
  return (
    <UiLabel
      color={up ? 'green' : 'red'}
      textSize={textSize}
      borderRadius={6}
      contentLeft={arrow('labelTextColor')}
      styles={{ minHeight: sizes[size].height, paddingVertical: 0, minWidth, gap: 4 }}
    >
      {text}
    </UiLabel>
  )
}
