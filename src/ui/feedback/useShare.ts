/*
 * Opens the phone's share sheet with plain text, either the caller's own or one composed from an
 * address or bank details. All three functions go through `share`, which turns a failure into an
 * alert.
 */
import { share as shareSheet } from '@/device/share'
import { useCustomAlert } from '@/ui/alerts/useCustomAlert'

import {
  bankDetailsText,
  walletAddressText,
  type AddressExtras,
  type BankDetails,
  type BankField,
  type PaymentMethod,
} from './shareTexts'

export function useShare() {
  const { alert } = useCustomAlert()

  /** Whether the share sheet has opened: the phone does not say what came of it. */
  const share = async (message: string): Promise<boolean> => {
    try {
      await shareSheet.text(message)
      return true
    } catch (error) {
      alert(error instanceof Error ? error.message : String(error))
      // The failure has been told by now, so the caller gets false in place of a rejection.
      return false
    }
  }

  return {
    share,

    async shareWalletAddress(address: string, asset: string, network: string, extras?: AddressExtras) {
      // The boolean is dropped: callers learn when the attempt is over, not whether the sheet
      // opened.
      await share(walletAddressText(address, asset, network, extras))
    },

    async shareAddressDetails(
      details: BankDetails,
      asset: string,
      method: PaymentMethod,
      fpsFields?: readonly BankField[],
    ) {
      await share(bankDetailsText(details, asset, method, fpsFields))
    },
  }
}
