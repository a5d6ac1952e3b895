/*
 * Draws a confirmation sheet: a heading, perhaps with a picture, then a description and fields
 * that scroll, and two buttons that stay below them. Confirming makes the sheet busy and hands the
 * caller a form object. From then on the caller decides when the busy state ends or the sheet
 * closes. Cancelling hides the sheet first and tells the caller a frame later.
 */
import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { useIsMounted } from '@/core/hooks/useIsMounted'
import { SheetScrollView } from '@/device/SheetHost'
import { useLocale } from '@/i18n/useLocale'
import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { UiButton } from '@/ui/controls/UiButton'
import { type NotificationType, UiNotification } from '@/ui/feedback/UiNotification'
import type { EFonts } from '@/ui/text/fonts'
import { UiText } from '@/ui/text/UiText'

import { BottomSheetInner } from './BottomSheetInner'
import { EmptyImg } from './EmptyImg'
import { EmptyImgSecond } from './EmptyImgSecond'
import { SheetTitle } from './SheetTitle'
import { SuccessImg } from './SuccessImg'
import { useBottomSheet } from './useBottomSheet'
import { EqualShares } from '../layout/EqualShares'
import { ListSeparatorComponent } from '../lists/ListSeparatorComponent'

/** A line of label and value, or a notice. */
export type ConfirmationField =
  | {
      /**
       * Its absence tells a line from a notice, so `Field` can branch on `type` alone.
       */
      type?: undefined
      label?: string
      /** Stands behind the label. */
      info?: ReactNode
      /** Stands in place of the value. */
      component?: ReactNode
      /**
       * Drawn when `component` is null or undefined.
       */
      value?: string
      valueFont?: EFonts
    }
  | { type: NotificationType; value: string }

/** With it the caller ends the busy state, when the action has failed or is through. */
export interface ConfirmationForm {
  setSubmitting: (submitting: boolean) => void
  /**
   * Asks at the moment of the call, so it can be used after a long wait to learn whether this
   * confirmation is still mounted.
   */
  isOpen: () => boolean
  /** Closes this sheet. The user may have done that before, and be looking at another one. */
  close: () => void
}

export interface BottomSheetCommonConfirmationProps {
  title?: string
  description?: string
  fields?: readonly ConfirmationField[]
  /**
   * Whatever it returns is ignored, a promise included. Unless the caller frees or closes the
   * sheet through the form, both buttons stay blocked.
   */
  onSubmit: (form: ConfirmationForm) => void
  /**
   * Runs for the cancel button alone; closing the sheet in another way does not call it from here.
   */
  onCancel?: () => void
  titleSize?: number
  submitButtonLabel?: string
  cancelButtonLabel?: string
  image?: 'none' | 'success' | 'empty' | 'empty-second'
  /** Between the parts of the content. */
  offsetInContainer?: number
  /** Below the buttons. */
  offsetBottomButtons?: number
  /** Between the fields and the buttons. */
  footerContent?: ReactNode
}

/**
 * Needs an entry for each `image` value except `none`, or the lookup below does not type-check.
 */
const pictures = { success: SuccessImg, empty: EmptyImg, 'empty-second': EmptyImgSecond }

/** Asks before an action, and shows it running once confirmed. */
export function BottomSheetCommonConfirmation({
  title,
  description,
  fields = [],
  onSubmit,
  onCancel,
  titleSize = 20,
  submitButtonLabel = 'common-bottom-sheet.confirmation.buttons.confirm',
  cancelButtonLabel = 'common-bottom-sheet.confirmation.buttons.cancel',
  image = 'none',
  offsetInContainer = 16,
  offsetBottomButtons = 0,
  footerContent,
}: BottomSheetCommonConfirmationProps) {
  const { t } = useLocale()
  const { hideBottomSheet } = useBottomSheet()
  const [submitting, setSubmitting] = useState(false)
  const isOpen = useIsMounted()

  const heading = title ?? t('common-bottom-sheet.confirmation.title')
  const Picture = image === 'none' ? undefined : pictures[image]

  const confirm = () => {
    // Goes before `onSubmit`, because the last update wins: a caller that fails at once and calls
    // `setSubmitting(false)` must not be overruled by this true.
    setSubmitting(true)
    // `close` checks again when it is called. An action may outlast its sheet, and an
    // unconditional hide would then close whichever sheet has come after it.
    onSubmit({ setSubmitting, isOpen, close: () => isOpen() && hideBottomSheet() })
  }
  // The callback waits for the next frame, so that it does not run in the same step as the hide. A
  // sheet shown in that step would take this one's place, and this one's `onClose` would not be
  // called.
  const cancel = () => {
    hideBottomSheet()
    if (onCancel) requestAnimationFrame(onCancel)
  }

  // The heading goes to the frame when there is no picture, and below the picture otherwise, so it
  // is drawn once. The scroll view holds just the description and fields; with neither, it is left
  // out, and its gap with it.
  return (
    <BottomSheetInner title={Picture ? undefined : heading} titleSize={titleSize}>
      <View style={[styles.parts, { gap: offsetInContainer }]}>
        {Picture && (
          <View style={[styles.picture, { gap: offsetInContainer }]}>
            <Picture />
            <SheetTitle>
              <UiText size={titleSize} font="medium" center style={{ lineHeight: titleSize * 1.2 }}>
                {heading}
              </UiText>
            </SheetTitle>
          </View>
        )}
        {(description || fields.length > 0) && (
          <SheetScrollView
            bounces={false}
            showsVerticalScrollIndicator={false}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={{ gap: offsetInContainer }}
          >
            {description ? (
              <AmpBlockView>
                <UiText center>{description}</UiText>
              </AmpBlockView>
            ) : null}
            {fields.length > 0 && (
              <View>
                {fields.map((field, index) => (
                  <Field key={index} field={field} first={index === 0} />
                ))}
              </View>
            )}
          </SheetScrollView>
        )}
        {footerContent}
        <View style={[styles.buttons, { paddingBottom: offsetBottomButtons }]}>
          <EqualShares gap={14}>
            <UiButton type="secondary" fullWidth disabled={submitting} onPress={cancel}>
              {cancelButtonLabel}
            </UiButton>
            <UiButton fullWidth loading={submitting} onPress={confirm}>
              {submitButtonLabel}
            </UiButton>
          </EqualShares>
        </View>
      </View>
    </BottomSheetInner>
  )
}

/**
 * `first` goes by the place in the whole list, notices included. With a notice at 0 and a line at
 * 1, that line still gets a separator above it and its full top padding.
 */
function Field({ field, first }: { field: ConfirmationField; first: boolean }) {
  if (field.type) {
    return (
      <AmpBlockView style={styles.notice}>
        <UiNotification type={field.type} message={field.value} />
      </AmpBlockView>
    )
  }
  // A line with neither label nor info leaves out the label box, so its value has the row to
  // itself.
  const { label, info, component, value, valueFont = 'medium' } = field
  return (
    <>
      {!first && (
        <View style={styles.separator}>
          <ListSeparatorComponent color="inputsBorder" />
        </View>
      )}
      <View accessible style={[styles.line, first && styles.firstLine]}>
        {(label || info) && (
          <View style={styles.label}>
            {label ? <UiText style={styles.shrink}>{label}</UiText> : null}
            {info}
          </View>
        )}
        <AmpBlockView style={styles.shrink}>
          {component ?? (
            <UiText font={valueFont} right>
              {value}
            </UiText>
          )}
        </AmpBlockView>
      </View>
    </>
  )
}

/**
 * `parts` and the frame's content box may both shrink, which lets the scroll view give up height
 * when the sheet is full. `picture` brings a top padding of its own, as the frame draws no title
 * row above it.
 */
const styles = StyleSheet.create({
  parts: { flexShrink: 1 },
  picture: { alignItems: 'center', paddingTop: 16 },
  notice: { marginTop: 24 },
  separator: { marginVertical: 4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 8 },
  firstLine: { paddingTop: 0 },
  /** Gives way to the value, but never wholly. */
  label: { flex: 1, minWidth: '35%', flexDirection: 'row', alignItems: 'center', gap: 4 },
  shrink: { flexShrink: 1 },
  buttons: { paddingTop: 12 },
})
