import { afterFrame } from '@/core/afterFrame'

import { BottomSheetInner } from './BottomSheetInner'
import { SuccessSection, type SuccessSectionProps } from './SuccessSection'
import { useBottomSheet } from './useBottomSheet'

/** Lets the sheet get out of the way before the screen behind it changes. */
const FOLLOW_UP_DELAY = 300

type Success = Pick<SuccessSectionProps, 'title' | 'description' | 'text' | 'buttonText'>

/**
 * Ends a flow in the place of its own sheet, of which `isOpen` tells. Only the button leads on: closed in any other way,
 * it runs no follow-up.
 */
export function useSuccessSheet() {
  const { showBottomSheet, hideBottomSheet } = useBottomSheet()

  return (isOpen: () => boolean, success: Success, followUp?: () => unknown) => {
    const close = () => {
      hideBottomSheet()
      if (followUp) afterFrame(followUp, FOLLOW_UP_DELAY)
    }
    const component = (
      <BottomSheetInner>
        <SuccessSection {...success} onPress={close} />
      </BottomSheetInner>
    )
    showBottomSheet('component', { component }, { concludes: { isOpen, title: success.title } })
  }
}
