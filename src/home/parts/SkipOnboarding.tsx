/*
 * Draws the button that ends a tab's introduction and stores that choice under the name of its
 * screen.
 */
import { useState } from 'react'

import { setZeroStateSkippedAsyncStorage, type ZeroStateSkipped } from '@/core/storage/asyncStorage'
import { UiButton } from '@/ui/controls/UiButton'

interface SkipOnboardingProps {
  screen: keyof ZeroStateSkipped
  onSkip: () => void
}

/** Leaves the introduction of a tab, now and on later visits. */
export function SkipOnboarding({ screen, onSkip }: SkipOnboardingProps) {
  const [skipped, setSkipped] = useState(false)

  // The button is disabled first, against a second press. `onSkip` doesn't wait for the storage,
  // so the page moves on at once.
  function skip() {
    setSkipped(true)
    onSkip()
    return setZeroStateSkippedAsyncStorage({ [screen]: true })
  }

  return (
    <UiButton type="secondary" fullWidth haptic disabled={skipped} onPress={skip}>
      zero-state.skip-onboarding-button
    </UiButton>
  )
}
