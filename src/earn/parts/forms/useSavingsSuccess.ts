import { useNavigation } from 'expo-router'

import type { Decimal } from '@/core/decimal'
import { getAssetTicker } from '@/core/text/assetTicker'
import { useLocale } from '@/i18n/useLocale'
import { navigateToEarn } from '@/shell/navigation'
import { formatAmount } from '@/ui/format/formatAmount'
import { useSuccessSheet } from '@/ui/sheets/useSuccessSheet'

import { useSavingsOperations } from '../../data/savings/useSavingsData'

/** What has gone into a flexible account or out of it, and what it holds now. */
interface Transfer {
  asset: string
  amount: string
  total: Decimal
}

/** Ends a deposit or a withdrawal; its button leads back to the earn tab. */
export function useSavingsSuccess() {
  const { t } = useLocale()
  const navigation = useNavigation()
  const showSuccess = useSuccessSheet()
  const { resetCurrentAccount } = useSavingsOperations()

  return (
    isOpen: () => boolean,
    texts: 'deposit.success' | 'deposit.success-fixed' | 'withdraw.success',
    transfer?: Transfer,
  ) => {
    const values = transfer && {
      amount: formatAmount(transfer.amount),
      asset: getAssetTicker(transfer.asset),
      accountType: t('earn.account-type.flexible'),
      total: formatAmount(transfer.total, transfer.asset),
    }
    showSuccess(
      isOpen,
      {
        title: t(`earn.${texts}.title`),
        description: t(`earn.${texts}.description`, values),
        buttonText: t(`earn.${texts}.button`),
      },
      () => {
        // A link may have led elsewhere by now.
        if (!navigation.isFocused()) return
        navigateToEarn({ dismiss: true })
        resetCurrentAccount()
      },
    )
  }
}
