/*
 * Holds the two questions asked on the way to closing a credit line: whether to close it at all,
 * and whether to repay first when money is still owed. Both are laid out by the private Question
 * and differ in their texts and in which answer gets the default button style. They decide
 * nothing; each button calls a handler passed in.
 */
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'

import { useLocale } from '@/i18n/useLocale'
import { UiButton } from '@/ui/controls/UiButton'
import { BottomSheetInner } from '@/ui/sheets/BottomSheetInner'
import { UiText } from '@/ui/text/UiText'

import { SheetButtons } from '../../parts/SheetButtons'

interface Answers {
  onSubmit: () => void
  onCancel: () => void
}

/** The prominent button is the one that keeps the line. */
export function BottomSheetBorrowClose({ onSubmit, onCancel }: Answers) {
  return (
    <Question texts="borrow.close-credit-line.close-confirmation">
      <UiButton type="secondary" fullWidth onPress={onSubmit}>
        borrow.close-credit-line.close-confirmation.button.confirm
      </UiButton>
      <UiButton fullWidth onPress={onCancel}>
        borrow.close-credit-line.close-confirmation.button.cancel
      </UiButton>
    </Question>
  )
}

/**
 * Here onSubmit means going to repay, not closing the line. It has the default style and cancel
 * the secondary one, the reverse of the sheet above.
 */
export function BottomSheetBorrowCloseError({ onSubmit, onCancel }: Answers) {
  return (
    <Question texts="borrow.close-credit-line.errors.not-fully-repaid">
      <UiButton type="secondary" fullWidth onPress={onCancel}>
        borrow.close-credit-line.errors.not-fully-repaid.buttons.cancel
      </UiButton>
      <UiButton fullWidth onPress={onSubmit}>
        borrow.close-credit-line.errors.not-fully-repaid.buttons.repay
      </UiButton>
    </Question>
  )
}

interface QuestionProps {
  /**
   * The union limits the prefix to the two message groups that have the title and description keys
   * built in Question.
   */
  texts: `borrow.close-credit-line.${'close-confirmation' | 'errors.not-fully-repaid'}`
  /** The two buttons. */
  children: ReactNode
}

function Question({ texts, children }: QuestionProps) {
  const { t } = useLocale()
  return (
    <BottomSheetInner title={t(`${texts}.title`)} titleOffset={16}>
      <UiText tx={`${texts}.description`} center style={styles.description} />
      <SheetButtons>{children}</SheetButtons>
    </BottomSheetInner>
  )
}

const styles = StyleSheet.create({ description: { paddingHorizontal: 24, paddingBottom: 8 } })
