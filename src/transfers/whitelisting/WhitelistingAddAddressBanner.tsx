import { useEffect, useEffectEvent } from 'react'

import { useLocale } from '@/i18n/useLocale'
import { UiNotification } from '@/ui/feedback/UiNotification'

import { formatHours } from './formatHours'
import { useWhitelisting } from '../data/useWhitelisting'

/** Tells whoever adds an address that it will have to wait. */
export function WhitelistingAddAddressBanner() {
  const { t } = useLocale()
  const { isAvailable, isWaitingForWithdrawals, period, refresh } = useWhitelisting()

  const read = useEffectEvent(refresh)
  useEffect(() => {
    if (isAvailable) read()
  }, [isAvailable])

  if (!isAvailable || !isWaitingForWithdrawals) return null
  return (
    <UiNotification
      type="warning"
      message={t('address-book.whitelisting.add-address-info', { period: formatHours(period, t) })}
    />
  )
}
