import { useLocale } from '@/i18n/useLocale'

import { UiStatus, type StatusType } from './UiStatus'

const types: Readonly<Partial<Record<string, StatusType>>> = {
  completed: 'success',
  active: 'success',
  cleared: 'success',
  pending: 'warning',
  new: 'warning',
  revoked: 'warning',
  lent: 'warning',
  processing: 'warning',
  cancelled: 'error',
  liquidating: 'error',
  liquidation_risk: 'error',
  failed: 'error',
  declined: 'error',
}

/** A status code of the server, in any case, as a pill. Codes without a colour of their own are grey. */
export function Status({ type }: { type: string }) {
  const { t } = useLocale()
  const code = type.toLowerCase()
  return <UiStatus status={t(`statuses.${code}`)} type={types[code]} />
}
