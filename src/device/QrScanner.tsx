import { CameraView } from 'expo-camera'
import type { ViewProps } from 'react-native'

export interface QrScannerProps extends ViewProps {
  /** Called for every QR code that the camera sees, also for one it has seen before. */
  onCode: (text: string) => void
}

export function QrScanner({ onCode, ...props }: QrScannerProps) {
  return (
    <CameraView
      barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
      onBarcodeScanned={({ data }) => onCode(data)}
      {...props}
    />
  )
}
