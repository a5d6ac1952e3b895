import { useState } from 'react'
import { View } from 'react-native'

import { toDecimal } from '@/core/decimal'
import { AddCollateralSchema, EstimateAddCollateralSchema } from '@/core/forms/creditLineSchemas'
import { useForm } from '@/core/forms/useForm'
import { useIsMounted } from '@/core/hooks/useIsMounted'
import type { MessageKey } from '@/i18n/messageKey'
import { useLocale } from '@/i18n/useLocale'
import { UiButton } from '@/ui/controls/UiButton'
import { DetailLine } from '@/ui/display/DetailLine'
import { formatAmount } from '@/ui/format/formatAmount'
import { DecimalInput } from '@/ui/inputs/DecimalInput'
import { FieldMessage } from '@/ui/inputs/FieldMessage'
import { percentageAmount } from '@/ui/inputs/percentageAmount'
import { PercentageSelector } from '@/ui/inputs/PercentageSelector'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'

import type { CollateralAssetPair, CollateralType } from '../../data/collateralPairs'
import { CollateralSheet } from '../collateral/CollateralSheet'
import { MaskedText } from '../MaskedText'

export interface BottomSheetAddCollateralProps {
  asset: CollateralAssetPair
  collateralType: CollateralType
  /** The sheet is busy until this has settled. It shows its own failure and gives null then: the sheet stays. */
  submit: (amount: string) => Promise<unknown>
  /** Any amount will do: it need not be in the wallet. */
  estimateMode?: boolean
  unchosenSubmitButtonText?: MessageKey
}

const texts = 'borrow.open-credit-line.add-collateral'

export function BottomSheetAddCollateral({
  asset,
  collateralType,
  submit,
  estimateMode = false,
  unchosenSubmitButtonText,
}: BottomSheetAddCollateralProps) {
  const { t } = useLocale()
  const { hideBottomSheet } = useBottomSheet()
  const isMounted = useIsMounted()
  const [resetting, setResetting] = useState(false)

  const { value } = asset.collateralData
  const chosen = collateralType === 'chosen'
  // The amount of a chosen asset is replaced, so all of the wallet's balance is there for it.
  const cap = chosen ? asset.assetData?.balance || '0' : value.amount
  const decimals = asset.assetData?.decimalDigits ?? 8

  async function propose(amount: string) {
    // If this sheet has been dismissed meanwhile, the one that is open now is another's.
    if ((await submit(amount)) && isMounted()) hideBottomSheet()
  }

  const form = useForm({
    initialValues: { amount: chosen ? value.amount : '', balance: cap },
    schema: estimateMode ? EstimateAddCollateralSchema : AddCollateralSchema,
    // A press on the button leaves the focus in the field, and the amount as it was typed: ".", "00" or "1.50".
    onSubmit: ({ amount }) => propose(toDecimal(amount).toFixed()),
  })
  const busy = form.isSubmitting || resetting
  const shownError = form.touched.amount ? form.errors.amount : undefined

  function handleResetCollateral() {
    setResetting(true)
    return propose('0').finally(() => setResetting(false))
  }

  return (
    <CollateralSheet
      title={`${texts}.title`}
      description={`${texts}.description`}
      asset={asset}
      ltvText={`${texts}.ltv`}
      withoutTotalInfo={chosen || estimateMode}
      buttons={[
        <UiButton key="cancel" type="secondary" fullWidth disabled={busy} onPress={hideBottomSheet}>
          {t(`${texts}.buttons.cancel`)}
        </UiButton>,
        <UiButton
          key="confirm"
          fullWidth
          disabled={!form.values.amount || Boolean(form.errors.amount) || resetting}
          loading={form.isSubmitting}
          onPress={form.submit}
        >
          {t((!chosen && unchosenSubmitButtonText) || `${texts}.buttons.confirm`)}
        </UiButton>,
      ]}
    >
      {!estimateMode && (
        <DetailLine label={`${texts}.balance-field`}>
          <MaskedText uppercase>{formatAmount(cap, value.asset)}</MaskedText>
        </DetailLine>
      )}
      <View>
        <DecimalInput
          label={t(`${texts}.placeholder`)}
          currencyCode={value.asset}
          decimalDigits={decimals}
          disabled={busy}
          error={Boolean(shownError)}
          inputProps={{ value: form.values.amount }}
          onChangeText={(amount) => form.setValue('amount', amount)}
          onBlur={() => form.touch('amount')}
        />
        <FieldMessage message={shownError} />
      </View>
      {chosen && (
        <UiButton
          type="secondary"
          size="small"
          fullWidth
          disabled={form.isSubmitting}
          loading={resetting}
          onPress={handleResetCollateral}
        >
          {t(`${texts}.buttons.reset-collateral`)}
        </UiButton>
      )}
      {!chosen && !estimateMode && (
        <PercentageSelector
          disabled={busy}
          onPress={(percent) => form.setValue('amount', percentageAmount(cap, percent, decimals, 'down'))}
        />
      )}
    </CollateralSheet>
  )
}
