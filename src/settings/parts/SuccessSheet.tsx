/*
 * Common frame of the success sheets: picture, title, description and the caller's buttons in one
 * scrollable column. Title and description are message keys that UiText translates through tx,
 * while the picture and the buttons come as finished elements.
 */
import type { ReactNode } from 'react'
import { View, StyleSheet } from 'react-native'

import type { MessageKey } from '@/i18n/i18n'
import { UiRow } from '@/ui/layout/UiRow'
import { BottomSheetBlurScrollView } from '@/ui/sheets/BottomSheetBlurScrollView'
import { BottomSheetInner } from '@/ui/sheets/BottomSheetInner'
import { SheetTitle } from '@/ui/sheets/SheetTitle'
import { UiText } from '@/ui/text/UiText'
import { flexAlignCenter } from '@/ui/theme/tokens'

interface SuccessSheetProps {
  /**
   * Centred here but sized by the caller, for example 216 by 120 for the changed e-mail address.
   */
  picture: ReactNode
  title: MessageKey
  description: MessageKey
  /** The buttons. */
  children: ReactNode
}

export function SuccessSheet({ picture, title, description, children }: SuccessSheetProps) {
  return (
    <BottomSheetInner>
      <BottomSheetBlurScrollView>
        <UiRow column offset={24} offsetTop={24}>
          <View style={flexAlignCenter}>{picture}</View>
          <UiRow column offset={12}>
            <SheetTitle>
              <UiText tx={title} size={20} font="medium" center style={styles.title} />
            </SheetTitle>
            <UiText tx={description} size={16} lineHeight={22} center />
          </UiRow>
          {children}
        </UiRow>
      </BottomSheetBlurScrollView>
    </BottomSheetInner>
  )
}

/**
 * Goes with the title's size of 20, a ratio of 1.2.
 */
const styles = StyleSheet.create({ title: { lineHeight: 24 } })
