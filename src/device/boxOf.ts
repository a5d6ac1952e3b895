import type { ViewInstance } from 'react-native'

export interface Box {
  width: number
  height: number
}

/** The measures of a view that is laid out, but not yet drawn. */
export const boxOf = (view: ViewInstance): Box => view.getBoundingClientRect()
