/*
 * Shows that the e-mail address has changed, with one button that does no more than hide the
 * sheet. Where the user goes next is up to the opener, through the onClose it passes to
 * showBottomSheet.
 */
import { UiButton } from '@/ui/controls/UiButton'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'
import Picture from '@assets/illustrations/email-changed.svg'

import { SuccessSheet } from '../parts/SuccessSheet'

declare module '@/ui/sheets/sheetKinds' {
  interface SheetKinds {
    changeEmailSuccess: undefined
  }
}

export function BottomSheetChangeEmailSuccess() {
  const { hideBottomSheet } = useBottomSheet()
  return (
    <SuccessSheet
      picture={<Picture width={216} height={120} aria-hidden />}
      title="settings-screen.change-email.success.title"
      description="settings-screen.change-email.success.description"
    >
      <UiButton fullWidth onPress={hideBottomSheet}>
        settings-screen.change-email.success.action
      </UiButton>
    </SuccessSheet>
  )
}
