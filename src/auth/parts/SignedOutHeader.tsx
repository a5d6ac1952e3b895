import type { ReactNode } from 'react'

import { UiHeader } from '@/ui/layout/UiHeader'
import { UiRow } from '@/ui/layout/UiRow'

import { LanguageSelectorButton } from '../language/LanguageSelectorButton'

/** Every screen before sign-in offers the choice of language at its top. */
export function SignedOutHeader({ leftContainer }: { leftContainer?: ReactNode }) {
  return (
    <UiRow column offsetTop={4}>
      <UiHeader
        offsetLeftContainer={16}
        offsetRightContainer={16}
        leftContainer={leftContainer}
        rightContainer={<LanguageSelectorButton />}
      />
    </UiRow>
  )
}
