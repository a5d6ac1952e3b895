import { isWeb } from '@/core/platform'
import { screenHeight } from '@/ui/theme/tokens'

/** No sheet's content is higher than this. */
export const BOTTOM_SHEET_MAX_HEIGHT = screenHeight * 0.86

/** Between the edge of the sheet and its content. */
export const BOTTOM_SHEET_HORIZONTAL_PADDING = isWeb ? 32 : 16
