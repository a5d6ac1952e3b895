import { isIos } from '@/core/platform'

/** On wide windows the content of a screen stays a readable column. */
export const UI_SCREEN_CONTENT_MAX_WIDTH = isIos ? undefined : 580

export const contentColumn = {
  width: '100%',
  maxWidth: UI_SCREEN_CONTENT_MAX_WIDTH,
  marginHorizontal: 'auto',
} as const
