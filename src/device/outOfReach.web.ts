import type { ViewProps } from 'react-native'

export const outOfReach = (covered: boolean): ViewProps & { inert: boolean } => ({ inert: covered })
