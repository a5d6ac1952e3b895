/*
 * Connects the colour scheme to the preview's colours, with override recording its call and
 * looking up a fault by itself.
 */
import type { ColorScheme } from '@/device/colorScheme'
import { faultOf } from '@/device/preview/call'
import { record } from '@/device/preview/calls'
import { onColors, overrideColors, phoneColors } from '@/device/preview/colors'

export const colorScheme: ColorScheme = {
  get: phoneColors,
  onChange: onColors,
  override(colors) {
    record('colorScheme', 'override', [colors])
    const fault = faultOf('colorScheme', 'override')
    // Thrown before the colours change, and directly, as override returns no promise.
    if (fault instanceof Error) throw fault
    overrideColors(colors)
  },
}
