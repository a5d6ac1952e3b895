import { isWeb } from '@/core/platform'

import type { webSite } from './webSite'

/** Absent on a phone and in its preview. The phone's bundle does not even hold what stands behind the condition. */
export const webBuild: typeof webSite | undefined =
  // eslint-disable-next-line @typescript-eslint/no-require-imports -- an import would stay in every bundle
  process.env.EXPO_OS === 'web' && isWeb ? require('./webSite').webSite : undefined
