/*
 * Asks the user to confirm the deletion of the account and carries it out. Confirming dispatches
 * deleteAccount through joinRunning; success hides the sheet, and a failure goes to showRefusal,
 * which keeps silent, opens the sheet about withdrawal or shows an alert with a way to support.
 * The answer can come long after the tap, so the refusal path asks isMounted before it touches the
 * sheets.
 */
import { useState } from 'react'
import { View, StyleSheet } from 'react-native'

import { APIError } from '@/core/errors'
import { useIsMounted } from '@/core/hooks/useIsMounted'
import { joinRunning } from '@/core/joinRunning'
import { useAppDispatch } from '@/core/state'
import { useLocale } from '@/i18n/useLocale'
import { intercomDisplayMessenger } from '@/integrations/support-chat/intercom'
import { deleteAccount } from '@/session/authActions'
import { useCustomAlert } from '@/ui/alerts/useCustomAlert'
import { UiButton } from '@/ui/controls/UiButton'
import { errorPresentation } from '@/ui/feedback/errorPresentation'
import { EqualShares } from '@/ui/layout/EqualShares'
import { UiRow } from '@/ui/layout/UiRow'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'
import { UiText } from '@/ui/text/UiText'
import { flexShrink1 } from '@/ui/theme/tokens'
import { useTheme } from '@/ui/theme/useTheme'

import { WarningSheet } from './WarningSheet'

/**
 * Adds this sheet's name to the shared map of sheets; undefined says that it opens without
 * parameters.
 */
declare module '@/ui/sheets/sheetKinds' {
  interface SheetKinds {
    deleteAccount: undefined
  }
}

export function BottomSheetDeleteAccount() {
  const { t } = useLocale()
  const { colors } = useTheme()
  const dispatch = useAppDispatch()
  const { alert } = useCustomAlert()
  const { showBottomSheet, hideBottomSheet } = useBottomSheet()
  const isMounted = useIsMounted()
  const [busy, setBusy] = useState(false)

  // The answer may come when this sheet has been dragged away, and another one is open.
  function close() {
    if (isMounted()) hideBottomSheet()
  }

  function askSupport() {
    close()
    return intercomDisplayMessenger(dispatch)
  }

  function showRefusal(failure: unknown) {
    // Refused by maintenance, or answered when the session had ended: that one is not for the next user.
    if (errorPresentation(failure).kind === 'silent') return
    // Just an APIError can be asked for a code and a message. For another failure refusal is
    // undefined, so the balance check fails and the alert shows its title over an empty text.
    const refusal = failure instanceof APIError ? failure : undefined
    // While this sheet is mounted, a balance refusal replaces it with the one that offers a
    // withdrawal. Once it is gone, the same refusal falls through to the alert, which does not
    // depend on the sheet.
    if (isMounted() && refusal?.is('delete_account_non_zero_balance')) {
      return showBottomSheet('withdrawalRequired')
    }
    alert(t('settings-screen.delete-account.error-alert.title'), refusal?.get('message') ?? '', [
      { text: t('settings-screen.delete-account.error-alert.support'), style: 'cancel', onPress: askSupport },
      { text: t('settings-screen.delete-account.error-alert.close'), onPress: close },
    ])
  }

  async function confirm() {
    setBusy(true)
    // unwrap makes a rejected action reject the promise. Both handlers stand in one then, so
    // showRefusal gets failures of the deletion but not one thrown by hideBottomSheet, and the
    // buttons are released after either outcome.
    await joinRunning('deleteAccount', () => dispatch(deleteAccount()).unwrap()).then(
      hideBottomSheet,
      showRefusal,
    )
    setBusy(false)
  }

  return (
    <WarningSheet title="settings-screen.delete-account.alert-sheet.title" titleWidth={320}>
      <View style={styles.list}>
        {t('settings-screen.delete-account.alert-sheet.list').map((consequence) => (
          <UiRow key={consequence} offset={8}>
            <View style={[styles.bullet, { backgroundColor: colors.text }]} />
            <UiText style={flexShrink1}>{consequence}</UiText>
          </UiRow>
        ))}
      </View>
      <EqualShares gap={12}>
        <UiButton type="secondary" fullWidth disabled={busy} onPress={hideBottomSheet}>
          settings-screen.delete-account.alert-sheet.cancel
        </UiButton>
        <UiButton fullWidth loading={busy} onPress={confirm} testID="delete-account-button-confirm">
          settings-screen.delete-account.alert-sheet.ok
        </UiButton>
      </EqualShares>
    </WarningSheet>
  )
}

const styles = StyleSheet.create({
  list: { alignSelf: 'center', maxWidth: '100%', gap: 8 },
  bullet: { width: 3, height: 3, marginTop: 9, borderRadius: 1.5 },
})
