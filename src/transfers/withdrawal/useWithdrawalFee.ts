import { useEffect, useEffectEvent, useRef, useState } from 'react'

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
  const [{ attempt, failed }, setTry] = useState({ attempt: 0, failed: false })

  // Alerts keep this function from an earlier render: it goes by the latest state.
  const retryFee = () => setTry((last) => (last.failed ? { attempt: last.attempt + 1, failed: false } : last))

  useMaintenanceEnd(retryFee)

  const fail = useEffectEvent((failure: unknown) => {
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

  const asked = useRef(0)
  useEffect(() => {
    let wanted = true
    asked.current += 1
    const request = dispatch(getUserWithdrawalFee({ currency, gate }))
    request.unwrap().then(
      ({ fee }) => wanted && setLoaded({ currency, gate, fee }),
      (error: unknown) => wanted && fail(error),
    )
    return () => {
      wanted = false
      request.abort()
      setLoaded(undefined)
      setTry((last) => ({ ...last, failed: false }))
    }
  }, [dispatch, currency, gate, attempt])

  const fee = loaded?.currency === currency && loaded.gate === gate ? loaded.fee : undefined

  /** The last fee stays until the new one has come. */
  async function renew() {
    // The first one is on its way, or waits for its retry.
    if (fee === undefined) return undefined
    const turn = (asked.current += 1)
    const answer = await dispatch(getUserWithdrawalFee({ currency, gate }))
    if (turn === asked.current && getUserWithdrawalFee.fulfilled.match(answer)) {
      setLoaded({ currency, gate, fee: answer.payload.fee })
    }
    return answer.payload
  }
  useFreshFigure(renew)

  return {
    fee,
    hasFeeFailed: failed,
    /** Asks again if the fee has failed. Also for the close of an alert that has said the same in place of its own. */
    retryFee,
  }
}
