import { useEffect, useEffectEvent, useState } from 'react'

import { answersInOrder } from '@/core/answersInOrder'
import { useMaintenanceEnd } from '@/core/api/useMaintenanceEnd'
import { getError, withFiatErrorParams } from '@/core/errors'
import { getState, useAppDispatch } from '@/core/state'
import { useLocale } from '@/i18n/useLocale'
import { useCustomAlert } from '@/ui/alerts/useCustomAlert'
import { errorHaptic } from '@/ui/theme/haptics'
import { isFiatPaymentType } from '@/wallet/data/assets/gateway'
import { getUserWithdrawalFee } from '@/wallet/data/finance/financeActions'

import { useFreshFigure } from './useFreshFigure'

/** The fee of this very asset and gate, or none while it is on its way or has failed. */
export function useWithdrawalFee(currency: string, gate: string | undefined) {
  const dispatch = useAppDispatch()
  const { t } = useLocale()
  const { alert } = useCustomAlert()
  const [loaded, setLoaded] = useState<{ currency: string; gate?: string; fee: string }>()
  const fee = loaded?.currency === currency && loaded.gate === gate ? loaded.fee : undefined
  const [{ attempt, failed }, setTry] = useState({ attempt: 0, failed: false })

  // Alerts keep this function from an earlier render: it goes by the latest state.
  const retryFee = () => setTry((last) => (last.failed ? { attempt: last.attempt + 1, failed: false } : last))

  useMaintenanceEnd(retryFee)

  const fail = useEffectEvent((failure: unknown) => {
    // Whoever has come back meanwhile has got a later answer.
    if (fee !== undefined) return
    setTry({ attempt, failed: true })
    // Maintenance has its own notice, and its end asks again.
    if (getState().applicationStore.maintenance.active) return
    void errorHaptic()
    const error = getError(isFiatPaymentType(gate) ? withFiatErrorParams(failure, gate) : failure)
    alert(
      '',
      error.get('message') ?? t('errors.unknown'),
      [
        // Without a connection every retry brings the alert back: this is the way out of it.
        { text: t('withdrawal-screen.form.alert.buttons.cancel'), style: 'cancel' },
        { text: t('alert.ok'), onPress: retryFee },
      ],
      { cancelable: false },
    )
  })

  const [ask] = useState(answersInOrder)
  useEffect(() => {
    let wanted = true
    const isNews = ask()
    const request = dispatch(getUserWithdrawalFee({ currency, gate }))
    request.unwrap().then(
      (answer) => wanted && isNews() && setLoaded({ currency, gate, fee: answer.fee }),
      (error: unknown) => wanted && fail(error),
    )
    return () => {
      wanted = false
      request.abort()
      setLoaded(undefined)
      setTry((last) => ({ ...last, failed: false }))
    }
  }, [dispatch, ask, currency, gate, attempt])

  /** The last fee stays until the new one has come. */
  async function renew(again: boolean) {
    // The first one has just been asked for, or waits for its retry. Later on, its answer may be an old one.
    if (fee === undefined && (!again || failed)) return undefined
    const isNews = ask()
    const answer = await dispatch(getUserWithdrawalFee({ currency, gate }))
    if (getUserWithdrawalFee.fulfilled.match(answer) && isNews()) {
      setLoaded({ currency, gate, fee: answer.payload.fee })
    }
    return answer.payload
  }
  useFreshFigure(renew)

  return {
    fee,
    hasFeeFailed: failed && fee === undefined,
    /** Asks again if the fee has failed. Also for the close of an alert that has said the same in place of its own. */
    retryFee,
  }
}
