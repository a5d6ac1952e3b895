import { navigateToSettingsTfa } from '@/shell/navigation'
import { UiRow } from '@/ui/layout/UiRow'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'

import { TfaRequiredActions } from './TfaRequiredActions'
import { TfaRequiredMessage } from './TfaRequiredMessage'

/** The web build's form of the page that offers two-factor authentication. */
export function TfaRequiredModal() {
  const { hideBottomSheet } = useBottomSheet()

  function setUp() {
    hideBottomSheet()
    navigateToSettingsTfa()
  }

  return (
    <UiRow column offset={32} styleContainer={{ width: 520, maxWidth: '100%', padding: 24 }}>
      <TfaRequiredMessage />
      <TfaRequiredActions testIDPrefix="tfa-required-modal" onCancel={hideBottomSheet} onSetUp={setUp} />
    </UiRow>
  )
}
