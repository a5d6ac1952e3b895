import { Alert } from 'react-native'

export interface AlertButton {
  text: string
  onPress?: () => void
  style?: 'default' | 'cancel' | 'destructive'
}

export interface AlertOptions {
  /** A press beside the alert and the back button close it. */
  cancelable?: boolean
  /** It was closed without a button. */
  onDismiss?: () => void
}

export interface Alerts {
  /** Android shows three buttons at most, and "OK" where there is none. */
  show(title: string, message?: string, buttons?: AlertButton[], options?: AlertOptions): void
}

export const alerts: Alerts = {
  show: (title, message, buttons, options) => Alert.alert(title, message, buttons, options),
}
