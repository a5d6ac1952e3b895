/*
 * Deletes a saved address after the user has confirmed it in an alert, then closes the details and
 * fetches the list again.
 */
import { useIsMounted } from '@/core/hooks/useIsMounted'
import { useAppDispatch } from '@/core/state'
import { useLocale } from '@/i18n/useLocale'
import { useCustomAlert } from '@/ui/alerts/useCustomAlert'
import { UiButton } from '@/ui/controls/UiButton'
import { useActionRunner } from '@/ui/feedback/useActionRunner'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'

import { deleteWalletAddress, fetchWalletAddresses } from '../data/addressBookActions'

const texts = 'address-book.address-details.delete-address'

export function ButtonDeleteAddress({ id }: { id: string }) {
  const dispatch = useAppDispatch()
  const run = useActionRunner()
  const { t } = useLocale()
  const { alert } = useCustomAlert()
  const { hideBottomSheet } = useBottomSheet()
  const isMounted = useIsMounted()

  async function remove() {
    // A null from run ends the work here: the sheet stays open and the list is not fetched.
    if ((await run(deleteWalletAddress({ address_id: id }))) === null) return
    // The user may have closed the sheet during the request; hiding it regardless could close
    // another one opened since. The fetch below is needed either way.
    if (isMounted()) hideBottomSheet()
    void dispatch(fetchWalletAddresses())
  }

  // The alert cannot be dismissed by a tap outside it, so one of its two buttons has to be chosen.
  const ask = () =>
    alert(
      t(`${texts}.alert.title`),
      t(`${texts}.alert.description`),
      [
        { text: t(`${texts}.alert.button-cancel`) },
        {
          text: t(`${texts}.alert.button-delete`),
          style: 'destructive',
          onPress: remove,
        },
      ],
      { cancelable: false },
    )

  return (
    <UiButton type="secondary" size="small" fullWidth onPress={ask}>
      {`${texts}.button`}
    </UiButton>
  )
}
