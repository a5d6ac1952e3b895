import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { setQrCodeActiveAndroid } from '@/core/applicationSlice'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { camera } from '@/device/camera'
import { links } from '@/device/links'
import { QrScanner as Camera } from '@/device/QrScanner'
import { useLocale } from '@/i18n/useLocale'
import { UiButton } from '@/ui/controls/UiButton'
import { Icon } from '@/ui/icons/Icon'
import { ScreenModal } from '@/ui/layout/ScreenModal'
import { UiText } from '@/ui/text/UiText'
import { flex1 } from '@/ui/theme/tokens'
import { useTheme } from '@/ui/theme/useTheme'

import { parseScannedCode, type ScanResult } from './parseScannedCode'

/** Reports every code that it sees, and nothing when the user leaves it. */
export function QRScanner({ onScanQR }: { onScanQR: (result?: ScanResult) => void }) {
  const { t } = useLocale()
  const { colors } = useTheme()
  const insets = useSafeAreaInsets()
  const granted = useCameraPermission()
  if (granted === undefined) return null

  function openSettings() {
    onScanQR()
    links.openSettings().catch(() => {})
  }

  return (
    <ScreenModal animationType="fade" onRequestClose={() => onScanQR()}>
      {granted ? (
        <Camera onCode={(code) => onScanQR(parseScannedCode(code))} style={styles.camera} />
      ) : (
        <View
          style={[
            styles.refused,
            { backgroundColor: colors.authBackground, paddingBottom: insets.bottom + 16 },
          ]}
        >
          <View style={styles.explanation}>
            <Icon name="scan-qr-code" size={64} />
            <UiText tx="qr-scanner.title" role="heading" size={20} font="medium" center />
            <UiText tx="qr-scanner.text" center />
          </View>
          <UiButton fullWidth onPress={openSettings}>
            qr-scanner.action
          </UiButton>
        </View>
      )}
      <View style={[styles.close, { top: insets.top + 16 }]}>
        <UiButton
          circle
          type="secondary"
          icon={<Icon name="x" size={20} />}
          aria-label={t('settings-screen.delete-account.error-alert.close')}
          onPress={() => onScanQR()}
          testID="qr-scanner-close"
        />
      </View>
    </ScreenModal>
  )
}

/** The system's prompt sends the app to the background: the app lock has to know of it before. */
function useCameraPermission(): boolean | undefined {
  const dispatch = useAppDispatch()
  const announced = useAppSelector((state) => state.applicationStore.qrCodeActiveAndroid)
  const [granted, setGranted] = useState<boolean>()

  useEffect(() => {
    dispatch(setQrCodeActiveAndroid(true))
    return () => void dispatch(setQrCodeActiveAndroid(false))
  }, [dispatch])

  useEffect(() => {
    if (announced) camera.requestPermission().then(setGranted, () => setGranted(false))
  }, [announced])

  return granted
}

const styles = StyleSheet.create({
  camera: { ...flex1, backgroundColor: 'black' },
  refused: { ...flex1, paddingHorizontal: 16 },
  explanation: { ...flex1, alignItems: 'center', justifyContent: 'center', gap: 16 },
  close: { position: 'absolute', end: 16 },
})
