import type { ViewStyle } from 'react-native'

import { isWeb } from '@/core/platform'

/** A browser's page goes out of focus behind a dialog; a phone only dims it. */
export const webModalBackdrop: ViewStyle & { backdropFilter?: string } = isWeb
  ? { backdropFilter: 'blur(4px)' }
  : {}
