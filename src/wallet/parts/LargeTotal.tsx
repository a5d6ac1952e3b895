import { useWindowDimensions } from 'react-native'

import { totalTextSize } from '@/ui/text/totalTextSize'
import { UiText } from '@/ui/text/UiText'
import { tabularFigures } from '@/ui/theme/tokens'

import { SectionWithSecret } from './SectionWithSecret'

interface LargeTotalProps {
  text: string
  hidden: boolean
  onPress: () => void
  testID?: string
}

const SIDE = 16

/** The figure at the top of a page, as large as one line allows. */
export function LargeTotal({ text, hidden, ...textProps }: LargeTotalProps) {
  const { width, fontScale } = useWindowDimensions()
  return (
    <SectionWithSecret isSecret={hidden} size={32} font="medium">
      <UiText
        {...textProps}
        size={totalTextSize(text, width - 2 * SIDE, fontScale)}
        font="medium"
        center
        style={tabularFigures}
      >
        {text}
      </UiText>
    </SectionWithSecret>
  )
}
