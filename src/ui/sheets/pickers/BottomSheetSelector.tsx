/*
 * Shows a titled, scrollable list of options with an optional helper text above it. Each option is
 * wrapped so that choosing it also closes the sheet.
 */
import { UiText } from '@/ui/text/UiText'

import { BottomSheetBlurScrollView } from '../BottomSheetBlurScrollView'
import { BottomSheetInner } from '../BottomSheetInner'
import { type SelectorOption, SelectorOptionsList } from './SelectorOptionsList'
import { useBottomSheet } from '../useBottomSheet'

export interface BottomSheetSelectorProps {
  title: string
  helper?: string
  options: readonly SelectorOption[]
}

declare module '../sheetKinds' {
  interface SheetKinds {
    selector: BottomSheetSelectorProps
  }
}

/** One choice among a few; making it closes the sheet. */
export function BottomSheetSelector({ title, helper, options }: BottomSheetSelectorProps) {
  const { hideBottomSheet } = useBottomSheet()

  const closing = options.map((option) => ({
    ...option,
    // The option's action runs first and the sheet closes right after, without waiting for a
    // promise. An action that shows another sheet at once would have that one closed too;
    // `selectMenu` leaves closing to its items.
    onPress: () => {
      option.onPress()
      hideBottomSheet()
    },
  }))

  return (
    <BottomSheetInner title={title}>
      <BottomSheetBlurScrollView contentContainerStyle={{ gap: 16 }}>
        {helper ? <UiText center>{helper}</UiText> : null}
        <SelectorOptionsList options={closing} />
      </BottomSheetBlurScrollView>
    </BottomSheetInner>
  )
}
