/*
 * Common frame of the warning sheets: a scrollable column with a warning triangle, a centred title
 * and, below them, the text and buttons the caller passes as children.
 */
import type { ReactNode } from 'react'

import type { MessageKey } from '@/i18n/i18n'
import { Icon } from '@/ui/icons/Icon'
import { UiRow } from '@/ui/layout/UiRow'
import { BottomSheetBlurScrollView } from '@/ui/sheets/BottomSheetBlurScrollView'
import { BottomSheetInner } from '@/ui/sheets/BottomSheetInner'
import { SheetTitle } from '@/ui/sheets/SheetTitle'
import { UiText } from '@/ui/text/UiText'
import { flexAlignCenter } from '@/ui/theme/tokens'

interface WarningSheetProps {
  title: MessageKey
  /**
   * The greatest width of the title, not a fixed one. Callers fit it to their text, for example
   * 320 or 360; on a narrower phone the title wraps within the room there is.
   */
  titleWidth: number
  children: ReactNode
}

export function WarningSheet({ title, titleWidth, children }: WarningSheetProps) {
  return (
    <BottomSheetInner>
      <BottomSheetBlurScrollView>
        <UiRow column offset={24} offsetTop={16}>
          <UiRow column offset={16} styleContainer={flexAlignCenter}>
            <Icon name="triangle-alert" size={44} color="warning" />
            <SheetTitle>
              <UiText tx={title} size={24} font="medium" center style={{ maxWidth: titleWidth }} />
            </SheetTitle>
          </UiRow>
          {children}
        </UiRow>
      </BottomSheetBlurScrollView>
    </BottomSheetInner>
  )
}
