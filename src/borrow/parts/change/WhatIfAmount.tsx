import type { ReactNode } from 'react'
import { View } from 'react-native'

import type { MessageKey } from '@/i18n/messageKey'
import { useLocale } from '@/i18n/useLocale'
import { DecimalInput } from '@/ui/inputs/DecimalInput'
import { FieldMessage } from '@/ui/inputs/FieldMessage'
import { PercentageSelector } from '@/ui/inputs/PercentageSelector'
import { UiRow } from '@/ui/layout/UiRow'

import type { WhatIf } from './useWhatIf'
import { useIsLineChanging } from '../../data/lineRequest'

interface WhatIfAmountProps {
  form: WhatIf<unknown>
  label: MessageKey
  asset: string
  decimalDigits: number | undefined
  disabled?: boolean
  /** Under the field, while that has nothing to complain of. */
  hint?: ReactNode
  /** What the test ids begin with. */
  testID: string
}

/** The field and the percentage buttons of a what-if. */
export function WhatIfAmount({
  form,
  label,
  asset,
  decimalDigits,
  disabled = false,
  hint,
  testID,
}: WhatIfAmountProps) {
  const { t } = useLocale()
  const changing = useIsLineChanging(form.lineId)
  return (
    <UiRow column offset={12}>
      <View>
        <DecimalInput
          testID={`${testID}-input-amount`}
          label={t(label)}
          currencyCode={asset}
          decimalDigits={decimalDigits}
          disabled={disabled || form.asking}
          error={Boolean(form.shownError)}
          inputProps={{ value: form.amount }}
          onFocus={form.focus}
          onChangeText={form.type}
          onBlur={form.leave}
        />
        {form.shownError ? <FieldMessage message={form.shownError} /> : hint}
      </View>
      <PercentageSelector
        testID={`${testID}-percentage`}
        disabled={disabled || form.asking || changing}
        onPress={form.choose}
      />
    </UiRow>
  )
}
