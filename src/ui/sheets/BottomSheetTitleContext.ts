import { createContext } from 'react'

/** What the title of the enclosing sheet takes up, for content that scrolls under it. */
export interface BottomSheetTitle {
  /** From the top of the frame to the end of the title. */
  titleHeight: number
  /** From the top of the frame to the start of the content. */
  titleInset: number
}

export const BottomSheetTitleContext = createContext<BottomSheetTitle>({ titleHeight: 0, titleInset: 0 })
