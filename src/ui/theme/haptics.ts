import { haptics } from '@/device/haptics'

/** Feedback is a courtesy: a phone without a motor, or one that refuses, never holds up the press. */
async function play(feedback: () => unknown) {
  try {
    await feedback()
  } catch {}
}

export const lightHaptic = () => play(haptics.light)
export const successHaptic = () => play(haptics.success)
export const errorHaptic = () => play(haptics.error)
