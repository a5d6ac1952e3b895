import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'

import type { FormSchema } from '@/core/forms/validation'
import { validate } from '@/core/forms/validation'
import { useAppDispatch } from '@/core/state'
import { keyboard } from '@/device/keyboard'
import type { MessageKey } from '@/i18n/i18n'
import { useLocale } from '@/i18n/useLocale'
import { validationText } from '@/ui/feedback/validationText'
import { percentageAmount } from '@/ui/inputs/percentageAmount'
import { useKeyboardState } from '@/ui/keyboard/useKeyboardState'
import { useScreenBottomOffset } from '@/ui/layout/screenOffsets'
import { UiRow } from '@/ui/layout/UiRow'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { UiScrollViewContainer } from '@/ui/layout/UiScrollViewContainer'
import { getDecimalDigits } from '@/wallet/data/assets/assetKinds'
import { useUnsettledTransfer } from '@/wallet/data/finance/useUnsettledTransfer'

import { AmountButton, type AmountHandler } from './AmountButton'
import { AmountForm } from './AmountForm'
import { EarnAmountField } from './EarnAmountField'
import { readSavingsFigures } from '../../data/savings/recheckSavings'

interface SavingsAmountFormProps {
  /** What stands above the field and below it. */
  above: ReactNode
  below?: ReactNode
  asset: string
  /** What the amount is taken from; empty while unknown, and nothing can be sent then. */
  balance: string
  fromWallet?: boolean
  schema: FormSchema
  label: MessageKey
  submitLabel: MessageKey
  explainsPercentages?: boolean
  /** Also while money is on its way: a sheet that was closed over its request must not be opened for a second one. */
  submitting: boolean
  /** Without it the button is disabled. */
  onSubmit: AmountHandler | undefined
  testID: string
}

/** The page on which an amount goes into savings or out of them. */
export function SavingsAmountForm({
  above,
  below,
  asset,
  balance,
  fromWallet,
  schema,
  label,
  submitLabel,
  explainsPercentages,
  submitting,
  onSubmit,
  testID,
}: SavingsAmountFormProps) {
  const { locale } = useLocale()
  const dispatch = useAppDispatch()
  const unsettled = useUnsettledTransfer('savings', () => readSavingsFigures(dispatch), fromWallet)
  const { keyboardHeight } = useKeyboardState()
  const bottom = useScreenBottomOffset()
  const decimals = getDecimalDigits(asset)

  const submit: AmountHandler = (amount, resetForm) => {
    keyboard.dismiss()
    return onSubmit?.(amount, resetForm)
  }

  return (
    <AmountForm problemOf={(amount) => validationText(validate(schema, { amount, balance }).amount, locale)}>
      <UiScrollViewContainer withHeaderOffset contentContainerStyle={styles.scroll}>
        <UiScreenContainer.ContentRow column offset={24} styleContainer={styles.part}>
          {above}
          <EarnAmountField
            label={label}
            asset={asset}
            decimals={decimals}
            disabled={submitting}
            shareOf={(percentage) => (balance ? percentageAmount(balance, percentage, decimals) : undefined)}
            explainsPercentages={explainsPercentages}
            testID={testID}
          />
          {below}
        </UiScreenContainer.ContentRow>
      </UiScrollViewContainer>
      <UiRow column offsetBottom={keyboardHeight > 0 ? 12 : bottom + 24}>
        <UiScreenContainer.ContentRow column styleContainer={styles.part}>
          <AmountButton
            loading={submitting || unsettled}
            onSubmit={onSubmit && balance ? submit : undefined}
            testID={`${testID}-button-submit`}
          >
            {submitLabel}
          </AmountButton>
        </UiScreenContainer.ContentRow>
      </UiRow>
    </AmountForm>
  )
}

const styles = StyleSheet.create({
  scroll: { paddingBottom: 0 },
  part: { paddingTop: 16, paddingHorizontal: 12 },
})
