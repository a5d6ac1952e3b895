import { UiButton } from '@/ui/controls/UiButton'
import { Icon } from '@/ui/icons/Icon'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'

import { CardBottomSheetGoogleWallet } from './CardBottomSheetGoogleWallet'

/** A card gets into the phone's wallet by hand only: the button shows how. */
export function CardGoogleWalletButton() {
  const { showBottomSheet } = useBottomSheet()
  const showGuide = () =>
    showBottomSheet(
      'component',
      { component: <CardBottomSheetGoogleWallet /> },
      { allowHorizontalScroll: true },
    )

  return (
    <UiButton
      type="secondary"
      fullWidth
      leftIcon={<Icon name="google" size={20} color="text" />}
      iconOffset={8}
      onPress={showGuide}
    >
      card.google-wallet.button
    </UiButton>
  )
}
