/*
 * Labels an entry with the state of its bank account and with its whitelisting waiting period;
 * both labels, one or none may appear.
 */
import { useLocale } from '@/i18n/useLocale'
import { UiLabel } from '@/ui/display/UiLabel'

import { type AddressBookEntry } from '../data/addressBookRecords'

/**
 * A status that is not listed here, such as active, gets a green label.
 */
const colors = new Map<string, 'yellow' | 'red'>([
  ['creating', 'yellow'],
  ['inactive', 'yellow'],
  ['deleting', 'red'],
  ['error', 'red'],
  ['rejected', 'red'],
])

/** Only bank accounts are verified; an entry of any kind may be on hold. */
export function AddressStatus({ entry }: { entry: AddressBookEntry }) {
  const { t } = useLocale()
  const { gate, status } = entry
  // An empty status gives no label, and no message key is built from it.
  const verdict = status && (gate === 'sepa' || gate === 'fps') ? t(`address-book.status.${status}`) : ''

  return (
    <>
      {verdict !== '' && <UiLabel color={colors.get(status) ?? 'green'}>{verdict}</UiLabel>}
      {entry.is_whitelisting_waiting_period && (
        <UiLabel color="yellow">{t('address-book.whitelisting.waiting-period-label')}</UiLabel>
      )}
    </>
  )
}
