import { useRef, useState } from 'react'

import { getError } from '@/core/errors'
import {
  addressPattern,
  withdrawalCryptoInitialErrors,
  withdrawalCryptoSchema,
} from '@/core/forms/transferSchemas'
import { useForm } from '@/core/forms/useForm'
import { useWhenInFront } from '@/core/hooks/useWhenInFront'
import { keyboard } from '@/device/keyboard'
import { useLocale } from '@/i18n/useLocale'
import { walletWithdrawalInitiated } from '@/integrations/analytics/taps'
import { useError } from '@/ui/feedback/useError'
import { useNotifications } from '@/ui/feedback/useNotifications'
import { type Asset } from '@/wallet/data/assets/asset'
import { extraField } from '@/wallet/data/assets/assetKinds'
import { storedAsset } from '@/wallet/data/assets/storedAsset'

import { cryptoWithdrawalRequest, type CryptoWithdrawalValues } from './cryptoWithdrawal'
import { useWithdrawalNetwork } from './useWithdrawalNetwork'
import { useEmptyFieldWarning } from './useWithdrawalWarnings'
import { type AddressBookEntry } from '../data/addressBookRecords'
import { useNetwork } from '../data/useNetwork'
import { type ScanResult } from '../fields/parseScannedCode'
import { leaveForWallet } from '../parts/leaveForWallet'
import { REQUEST_EXPIRED } from '../withdrawal/refusals'
import { useWithdrawalFee } from '../withdrawal/useWithdrawalFee'
import { useWithdrawalLimit } from '../withdrawal/useWithdrawalLimit'
import { useWithdrawalRequest } from '../withdrawal/useWithdrawalRequest'

const noRecipient = { wallet_address: '', destination_tag: '', memo: '' }

/** All that the form of a crypto withdrawal knows and does. */
export function useCryptoWithdrawal(asset: Asset, askedNetwork: string | undefined) {
  const { code } = asset
  const { t } = useLocale()
  const { errorAlert } = useError()
  const { showNotification } = useNotifications()
  const whenInFront = useWhenInFront()
  const { gatesConfig, getNetworkFullName, getNetworkAssetCode } = useNetwork()
  const warnOfEmpty = useEmptyFieldWarning()
  const [entry, setEntry] = useState<AddressBookEntry>()
  const extra = extraField(code)

  const route = useWithdrawalNetwork(asset, askedNetwork)
  const { network, gate } = route
  const networkSwitched = entry !== undefined && !route.isNetworkOf(entry)
  const { fee, hasFeeFailed, retryFee } = useWithdrawalFee(code, route.feeGate)

  const { isLimitReached, reload } = useWithdrawalLimit(code, {
    goesOn: () => {
      if (storedAsset(code)?.withdrawalEnabled) return true
      showNotification('error', t('errors.unknown'))
      whenInFront(leaveForWallet)
      return false
    },
    onError: (error) => errorAlert(error, retryFee),
  })

  const { isSending, isUnsettled, review } = useWithdrawalRequest(fee, (error) =>
    errorAlert(error, getError(error).is(REQUEST_EXPIRED) ? reload : undefined),
  )

  const isWarned = useRef(false)
  const form = useForm<CryptoWithdrawalValues>({
    initialValues: { amount: '', exactAmount: false, ...noRecipient },
    initialErrors: withdrawalCryptoInitialErrors,
    schema: withdrawalCryptoSchema({
      asset: code,
      minimum: network?.minAmountWithdrawal ?? null,
      pattern: addressPattern(network && gatesConfig?.[network.name]),
      networkSwitched,
    }),
    onSubmit: (values) => {
      if (fee === undefined) return
      const request = cryptoWithdrawalRequest(values, { currency: code, gate, fee })
      const { destination_tag, memo } = request.recipient_details
      if (!isWarned.current) {
        keyboard.dismiss()
        walletWithdrawalInitiated({
          asset_type: 'crypto',
          amount: request.amount,
          network: gate ?? '',
          fee_estimate: fee,
        })
        if (extra && !destination_tag && !memo) return warnOfEmpty(extra, goOn)
      }
      review(request, {
        network: { name: getNetworkFullName(gate), iconCode: getNetworkAssetCode(gate) },
      })
    },
  })

  /** Submits anew: fee and price may have changed while the warning was read. */
  function goOn() {
    isWarned.current = true
    void form.submit().finally(() => (isWarned.current = false))
  }

  function pickEntry(picked: AddressBookEntry) {
    setEntry(picked)
    route.choose(picked.gate)
    form.setValues({
      wallet_address: picked.wallet_address,
      destination_tag: extra === 'tag' ? picked.address_tag : '',
      memo: extra === 'memo' ? picked.address_tag : '',
    })
  }

  /** The tag goes with its address, here and where another one is scanned: beside that it would lose the money. */
  function resetEntry() {
    setEntry(undefined)
    form.setValues(noRecipient)
  }

  function takeScan({ value: wallet_address, amount = form.values.amount }: ScanResult) {
    const former = form.values.wallet_address
    form.setValues({ ...(former && former !== wallet_address && noRecipient), wallet_address, amount })
  }

  return {
    form,
    route,
    extra,
    fee,
    hasFeeFailed,
    retryFee,
    isLimitReached,
    isSending,
    isUnsettled,
    networkSwitched,
    pickEntry,
    takeScan,
    resetEntry: entry && resetEntry,
  }
}
