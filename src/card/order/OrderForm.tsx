import { useState } from 'react'
import { View } from 'react-native'

import { useLocale } from '@/i18n/useLocale'
import { UiButton } from '@/ui/controls/UiButton'
import { DetailLine } from '@/ui/display/DetailLine'
import { UiNotification } from '@/ui/feedback/UiNotification'
import { Page } from '@/ui/layout/Page'
import { UiText } from '@/ui/text/UiText'

import { AgreementLine, agreements, type Agreement } from './AgreementLine'
import { useCardOrder } from './useCardOrder'
import { FeeSummary, feeText } from '../parts/FeeSummary'
import { FundingSourceList } from '../parts/FundingSourceList'

export function OrderForm() {
  const { t } = useLocale()
  const [asset, setAsset] = useState('usdc')
  const [agreed, setAgreed] = useState<Partial<Record<Agreement, boolean>>>({})
  const { fee, feeLoading, applies, ordering, order } = useCardOrder(asset)

  return (
    <Page
      action={
        <UiButton
          fullWidth
          disabled={!agreements.every((name) => agreed[name])}
          loading={ordering}
          onPress={order}
        >
          {applies ? 'card.application.submit' : 'card.create.button'}
        </UiButton>
      }
    >
      <UiText tx="card.create.wallet-description" center />
      <FundingSourceList chosen={asset} onChoose={(code) => !ordering && setAsset(code)} />
      <FeeSummary loading={feeLoading}>
        <DetailLine label="card.create.fee">{feeText(fee)}</DetailLine>
        <DetailLine label="card.create.current-currency">
          {t('card.create.current-currency-value')}
        </DetailLine>
      </FeeSummary>
      <UiNotification type="info" message={t('card.create.info')} />
      <View>
        {agreements.map((name) => (
          <AgreementLine
            key={name}
            name={name}
            agreed={agreed[name] ?? false}
            onToggle={() => setAgreed((before) => ({ ...before, [name]: !before[name] }))}
          />
        ))}
      </View>
    </Page>
  )
}
