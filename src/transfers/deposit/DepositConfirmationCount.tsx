/*
 * Tells how many confirmations a deposit needs. The network's own number wins and is shown at
 * once. Without one, the asset's balance is fetched first, and the number of its usual gate is
 * used after that request has succeeded; a skeleton fills the time before.
 */
import { useEffect, useState } from 'react'

import { useAppDispatch } from '@/core/state'
import { useLocale } from '@/i18n/useLocale'
import { useCustomAlert } from '@/ui/alerts/useCustomAlert'
import { UiSkeleton } from '@/ui/display/UiSkeleton'
import { UiNotification } from '@/ui/feedback/UiNotification'
import { type Asset } from '@/wallet/data/assets/asset'
import { type Gateway } from '@/wallet/data/assets/gateway'
import { fetchBalance } from '@/wallet/data/finance/financeActions'

/** For a network that names no number of its own: that of the asset's only or default one. */
function usualTarget({ gates }: Asset): number {
  // A sole gate counts whatever its flags say; among several only one marked as default does. With
  // neither the result is 0.
  const gate = gates?.length === 1 ? gates[0] : gates?.find(({ network }) => network.default)
  return gate?.depositConfirmationTarget ?? 0
}

/** How many confirmations a deposit needs; a press explains them. */
export function DepositConfirmationCount({ asset, network }: { asset: Asset; network: Gateway | undefined }) {
  const dispatch = useAppDispatch()
  const { t } = useLocale()
  const { alert } = useCustomAlert()
  const [refreshed, setRefreshed] = useState(false)

  // The thunk's promise resolves even when the request fails, so the outcome has to be matched:
  // only a fulfilled one allows the fallback number.
  useEffect(() => {
    void dispatch(fetchBalance(asset.code)).then((outcome) =>
      setRefreshed(fetchBalance.fulfilled.match(outcome)),
    )
  }, [dispatch, asset.code])

  // A target of 0 on the network is a number like any other and does not lead to the fallback,
  // since ?? passes over null and undefined alone.
  const count = network?.depositConfirmationTarget ?? (refreshed ? usualTarget(asset) : undefined)
  if (count === undefined) return <UiSkeleton loading height={40} borderRadius={8} />

  const explain = () =>
    alert(
      t('deposit-screen.alerts.network-confirmation.title'),
      t('deposit-screen.alerts.network-confirmation.text'),
      [{ text: t('alert.ok'), style: 'cancel' }],
    )

  return (
    <UiNotification
      type="info"
      message={t('deposit-screen.info.network-confirmation', { count })}
      onPress={explain}
    />
  )
}
