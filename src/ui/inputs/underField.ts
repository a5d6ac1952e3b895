import type { ViewStyle } from 'react-native'

/** A line under a field begins where its text does: past the border, and the room within. */
export const underField = { paddingTop: 4, paddingHorizontal: 17 } as const satisfies ViewStyle
