import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'

import type { FormSchema } from '@/core/forms/validation'
import { validate } from '@/core/forms/validation'
import { keyboard } from '@/device/keyboard'
import type { MessageKey } from '@/i18n/i18n'
import { useLocale } from '@/i18n/useLocale'
import { UiButton } from '@/ui/controls/UiButton'
import { validationText } from '@/ui/feedback/validationText'
import { percentageAmount } from '@/ui/inputs/percentageAmount'
import { useKeyboardState } from '@/ui/keyboard/useKeyboardState'
import { useScreenBottomOffset } from '@/ui/layout/screenOffsets'
import { UiRow } from '@/ui/layout/UiRow'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { UiScrollViewContainer } from '@/ui/layout/UiScrollViewContainer'
import { getDecimalDigits } from '@/wallet/data/assets/assetKinds'

import { EarnAmountField } from './EarnAmountField'
import { useAmountField } from './useAmountField'

interface SavingsAmountFormProps {
  /** What stands above the field and below it. Made by the screen, it is not drawn again for a typed digit. */
  above: ReactNode
  below?: ReactNode
  asset: string | undefined
  /** What the amount is taken from; empty while unknown, and nothing can be sent then. */
  balance: string
  schema: FormSchema
  label: MessageKey
  submitLabel: MessageKey
  /** A percentage that breaks a rule says so by itself, not only when the field is left. */
  explainsPercentages?: boolean
  submitting?: boolean
  /** Given the amount, and what empties the form. Without it the button is disabled. */
  onSubmit: ((amount: string, reset: () => void) => unknown) | undefined
  testID: string
}

/** The page on which an amount goes into savings or out of them. */
export function SavingsAmountForm({
  above,
  below,
  asset,
  balance,
  schema,
  label,
  submitLabel,
  explainsPercentages = false,
  submitting = false,
  onSubmit,
  testID,
}: SavingsAmountFormProps) {
  const { locale } = useLocale()
  const { keyboardHeight } = useKeyboardState()
  const bottom = useScreenBottomOffset()
  const field = useAmountField()
  // Apart from the field, so that a typed digit leaves the percentage buttons alone.
  const { setText, touchSoon } = field
  const decimals = getDecimalDigits(asset)
  const errors = validate(schema, { amount: field.text, balance })

  const takePercentage = (percentage: number) => {
    if (!balance) return
    setText(percentageAmount(balance, percentage, decimals))
    if (explainsPercentages) touchSoon()
  }

  const submit = () => {
    keyboard.dismiss()
    return onSubmit?.(field.amount, field.reset)
  }

  return (
    <>
      <UiScrollViewContainer withHeaderOffset contentContainerStyle={styles.scroll}>
        <UiScreenContainer.ContentRow column offset={24} styleContainer={styles.part}>
          {above}
          <EarnAmountField
            field={field}
            label={label}
            asset={asset}
            decimals={decimals}
            problem={validationText(errors.amount, locale)}
            disabled={submitting}
            onPercentage={takePercentage}
            testID={testID}
          />
          {below}
        </UiScreenContainer.ContentRow>
      </UiScrollViewContainer>
      <UiRow column offsetBottom={keyboardHeight > 0 ? 12 : bottom + 24}>
        <UiScreenContainer.ContentRow column styleContainer={styles.part}>
          <UiButton
            fullWidth
            disabled={!onSubmit || Object.keys(errors).length > 0}
            loading={submitting}
            onPress={submit}
            testID={`${testID}-button-submit`}
          >
            {submitLabel}
          </UiButton>
        </UiScreenContainer.ContentRow>
      </UiRow>
    </>
  )
}

const styles = StyleSheet.create({
  scroll: { paddingBottom: 0 },
  part: { paddingTop: 16, paddingHorizontal: 12 },
})
