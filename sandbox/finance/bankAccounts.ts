/*
 * Derives a user's bank details for a rail from the user id alone, so they stay the same between
 * calls, and checks IBANs that come from outside.
 */
import type { Rail, User } from '../world/state.ts'

/** Remainder that an IBAN's check digits bring to 1. */
function remainder(iban: string): number {
  const digits = (iban.slice(4) + iban.slice(0, 4)).replace(/[A-Z]/g, (letter) =>
    String(letter.charCodeAt(0) - 55),
  )
  return Number(BigInt(digits) % 97n)
}

export const isIban = (text: string): boolean => {
  const iban = text.replaceAll(' ', '').toUpperCase()
  return /^[A-Z]{2}\d{2}[A-Z0-9]{11,30}$/.test(iban) && remainder(iban) === 1
}

function ibanOf(user: User): string {
  const account = `10000${user.id.padStart(11, '0')}`
  // 98 minus the remainder found with 00 in the check digits' place makes the whole IBAN leave 1.
  // Id 100105 gives LT35 1000000000100105.
  return `LT${String(98 - remainder(`LT00${account}`)).padStart(2, '0')}${account}`
}

/** Where the user sends money to. */
export function bankDetails(user: User, rail: Rail) {
  const iban = ibanOf(user)
  const numbers = {
    sepa: { account_number: iban, iban, bic: 'SANDLT22XXX' },
    swift: { account_number: iban, iban, swift: 'SANDLT22XXX', reference_id: user.id },
    fps: { account_number: `31${user.id}`, sort_code: '60-16-13' },
  }
  return {
    status: user.bank[rail],
    beneficiary_name: user.name,
    ...numbers[rail],
    bank_name: 'Sandbox Bank',
    bank_address: '1 Test Street\nLondon',
  }
}
