import {
  flag,
  identifier,
  list,
  nullable,
  number,
  orElse,
  present,
  record,
  textOrEmpty,
  type Read,
} from '@/core/api/readers'

const flagOrOff = orElse(flag, false)

/** A saved destination: a crypto address or a bank account. What it does not have is the empty text. */
export const addressBookEntry = record({
  id: orElse(identifier, ''),
  /** Asset code in lower case. */
  currency: textOrEmpty,
  label: textOrEmpty,
  /** The name of a network, or a bank rail. */
  gate: textOrEmpty,
  /** "active"; "creating" or "inactive" while it is verified; "deleting", "error" or "rejected". */
  status: textOrEmpty,
  is_whitelisting_waiting_period: flagOrOff,
  wallet_address: textOrEmpty,
  /** Destination tag or memo. */
  address_tag: orElse(identifier, ''),
  /** The IBAN, or a UK account number. */
  account_number: textOrEmpty,
  sort_code: textOrEmpty,
  beneficiary_name: textOrEmpty,
})
export type AddressBookEntry = Read<typeof addressBookEntry>

export interface CreateAddressRequest {
  currency: string
  label: string
  gate: string
  details:
    | { wallet_address: string; destination_tag?: string | null; memo?: string | null }
    | { beneficiary_name: string; account_number: string }
    | { account_number: string; sort_code: string }
}

/** Whether the request asked for this entry. The server writes an IBAN in capitals. */
export function isEntryOf(
  { currency, label, gate, details }: CreateAddressRequest,
  entry: AddressBookEntry,
): boolean {
  const isSameTarget =
    'wallet_address' in details
      ? entry.wallet_address === details.wallet_address &&
        entry.address_tag === (details.destination_tag ?? details.memo ?? '')
      : entry.account_number === details.account_number.toUpperCase() &&
        entry.sort_code === ('sort_code' in details ? details.sort_code : '')
  const isSameName = entry.label.trim() === label.trim()
  return isSameName && entry.currency === currency && entry.gate === gate && isSameTarget
}

export const createAddressResult = record({
  /** Anything but false, zero or the empty text: the entry waits for the authenticator code. */
  tfa_required: present,
  tracking_id: nullable(identifier),
})

export const whitelistingState = record({
  enabled: flagOrOff,
  is_allow_window: flagOrOff,
  is_disallow_window: flagOrOff,
  can_cancel_enable: flagOrOff,
  can_cancel_disable: flagOrOff,
  /** Hours that a new address waits. */
  period: orElse(number, 0),
})
export type WhitelistingState = Read<typeof whitelistingState>

export const whitelistingPeriods = record({ periods: orElse(list(number), []) })

export interface WhitelistingCodes {
  email_token: string
  /** Only for users with an authenticator. */
  token?: string
}
