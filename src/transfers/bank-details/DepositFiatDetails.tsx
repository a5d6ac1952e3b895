import { View } from 'react-native'

import { useLocale } from '@/i18n/useLocale'
import { UiInfoField } from '@/ui/display/UiInfoField'
import { UiNotification } from '@/ui/feedback/UiNotification'
import { gap8 } from '@/ui/theme/tokens'
import { type FiatPaymentType } from '@/wallet/data/assets/gateway'
import { type BankDetails } from '@/wallet/data/finance/FinanceAPI'

import { detailFields } from './detailFields'
import { FormColumn } from '../parts/FormColumn'

interface DepositFiatDetailsProps {
  paymentType: FiatPaymentType
  details: BankDetails
}

export function DepositFiatDetails({ paymentType, details }: DepositFiatDetailsProps) {
  const { t } = useLocale()
  const info = t(`deposit-screen.payment-address.${paymentType === 'fps' ? 'info-fps' : 'info'}`, {
    paymentType: t(`payment-names.${paymentType}`),
  })

  return (
    <FormColumn>
      <View style={gap8}>
        {detailFields[paymentType].map(({ key, label, shows }) => (
          <UiInfoField
            key={key}
            label={t(label ?? `deposit-screen.payment-address.${key}`)}
            value={details[shows ?? key]}
            copyable
            // People copy these by eye too: on a narrow phone a long IBAN takes a second line.
            manyRow
          />
        ))}
      </View>
      <UiNotification type="warning" message={t('deposit-screen.payment-address.warning')} />
      <UiNotification type="info" message={info} />
    </FormColumn>
  )
}
