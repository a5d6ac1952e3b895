import { View, StyleSheet } from 'react-native'

import { keyboard } from '@/device/keyboard'
import type { MessageKey } from '@/i18n/i18n'
import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import type { TotpSetupResponse } from '@/session/AccountAPI'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { useClipboard, secretCopyOptions } from '@/ui/feedback/useClipboard'
import { useError } from '@/ui/feedback/useError'
import { Icon } from '@/ui/icons/Icon'
import type { IconName } from '@/ui/icons/icons'
import { UiRow } from '@/ui/layout/UiRow'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'
import { UiText } from '@/ui/text/UiText'

import { BottomSheetTfaQr } from './BottomSheetTfaQr'
import { openProvisioningLinkOrAuthenticator } from './openAuthenticator'
import { getTotpSecretClipboardValue, formatTotpSecretForDisplay } from './totpSecret'

/** The secret, and the three ways to bring it into an authenticator app. */
export function TotpKey({ setup }: { setup: TotpSetupResponse }) {
  const { copy } = useClipboard()
  const { errorAlert } = useError()
  const { showBottomSheet } = useBottomSheet()
  const { totp_secret_key: secret, totp_provisioning_url: provisioningUrl } = setup

  async function copyTokenToClipboard() {
    const value = getTotpSecretClipboardValue(secret)
    if (value) await copy(value, secretCopyOptions)
  }

  function showQrSheet() {
    if (!provisioningUrl) return
    keyboard.dismiss()
    showBottomSheet('component', {
      component: <BottomSheetTfaQr value={provisioningUrl} onCopy={copyTokenToClipboard} />,
    })
  }

  return (
    <UiRow column offset={16}>
      <AmpBlockView>
        <UiTouchable role="button" hitSlop={10} onPress={copyTokenToClipboard} testID="settings-tfa-secret">
          <UiText font="monospace" size={20} center style={styles.secret}>
            {formatTotpSecretForDisplay(secret)}
          </UiText>
        </UiTouchable>
      </AmpBlockView>
      <View style={styles.actions}>
        <KeyAction label="settings-screen.tfa.setup.show-qr" onPress={showQrSheet} />
        <KeyAction
          icon="external-link"
          label="settings-screen.tfa.setup.open-token-in-authenticator"
          onPress={() => openProvisioningLinkOrAuthenticator(provisioningUrl).catch(errorAlert)}
        />
        <KeyAction icon="copy" label="settings-screen.tfa.setup.copy-token" onPress={copyTokenToClipboard} />
      </View>
    </UiRow>
  )
}

interface KeyActionProps {
  icon?: IconName
  label: MessageKey
  onPress: () => unknown
}

function KeyAction({ icon, label, onPress }: KeyActionProps) {
  return (
    <UiTouchable role="button" hitSlop={12} onPress={onPress} style={styles.action}>
      {icon && <Icon name={icon} size={16} color="link" />}
      <UiText tx={label} color="link" />
    </UiTouchable>
  )
}

const styles = StyleSheet.create({
  secret: { lineHeight: 24 },
  actions: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: 24, rowGap: 16 },
  action: { flexDirection: 'row', alignItems: 'center', gap: 4 },
})
