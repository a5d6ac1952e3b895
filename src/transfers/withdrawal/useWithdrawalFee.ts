import { useEffect, useEffectEvent, useRef, useState } from 'react'

import { useMaintenanceEnd } from '@/core/api/useMaintenanceEnd'
import { getError, withFiatErrorParams } from '@/core/errors'
import { useAppDispatch } from '@/core/state'
import { useLocale } from '@/i18n/useLocale'
import { useCustomAlert } from '@/ui/feedback/useCustomAlert'
import { errorHaptic } from '@/ui/theme/haptics'
import { isFiatPaymentType } from '@/wallet/data/assets/gateway'
import { getUserWithdrawalFee } from '@/wallet/data/finance/financeActions'

/** The fee of this very asset and gate, or none while it is on its way or has failed. */
export function useWithdrawalFee(currency: string, gate: string | undefined) {
  const dispatch = useAppDispatch()
  const { t } = useLocale()
  const { alert } = useCustomAlert()
  const [loaded, setLoaded] = useState<{ currency: string; gate?: string; fee: string }>()
  const [attempt, setAttempt] = useState(0)
  const failed = useRef(false)

  function retryFee() {
    if (failed.current) setAttempt((last) => last + 1)
  }

  useMaintenanceEnd(retryFee)

  const fail = useEffectEvent((failure: unknown) => {
    failed.current = true
    void errorHaptic()
    const error = getError(isFiatPaymentType(gate) ? withFiatErrorParams(failure, gate) : failure)
    alert(
      '',
      error.get('message') ?? t('errors.unknown'),
      [{ text: t('alert.ok'), style: 'cancel', onPress: retryFee }],
      { cancelable: false },
    )
  })

  useEffect(() => {
    let wanted = true
    const request = dispatch(getUserWithdrawalFee({ currency, gate }))
    request.unwrap().then(
      ({ fee }) => wanted && setLoaded({ currency, gate, fee }),
      (error: unknown) => wanted && fail(error),
    )
    return () => {
      wanted = false
      failed.current = false
      request.abort()
      setLoaded(undefined)
    }
  }, [dispatch, currency, gate, attempt])

  return {
    fee: loaded?.currency === currency && loaded.gate === gate ? loaded.fee : undefined,
    /** Asks again if the fee has failed. Also for the close of the form's other alerts, which keep its own away. */
    retryFee,
  }
}
