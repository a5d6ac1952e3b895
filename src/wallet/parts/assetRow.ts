import type { ViewStyle } from 'react-native'

/** The geometry that a row shares with its placeholder. */
export const assetRow = {
  flexDirection: 'row',
  alignItems: 'center',
  gap: 12,
  minHeight: 65,
  paddingVertical: 16,
  paddingHorizontal: 12,
} as const satisfies ViewStyle
