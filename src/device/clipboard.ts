import { requireOptionalNativeModule } from 'expo'
import { getStringAsync, setStringAsync } from 'expo-clipboard'

interface SecureCopy {
  /** Seconds until the copy is cleared from the clipboard; 0: never. */
  ttlSeconds: number
  /** Keeps the copy on this device. */
  localOnly: boolean
  /** Keeps the copy out of the system's previews. */
  isSensitive: boolean
}

export interface Clipboard {
  getText(): Promise<string>
  setText(text: string): Promise<boolean>
  /** A secure copy, which clears itself. */
  setStringAsync(text: string, options: SecureCopy): Promise<boolean>
  /** Clears a secure copy now. */
  clearPendingAsync(): Promise<void>
  /** Leaves the clipboard as it is for good. */
  cancelPendingAsync(): Promise<void>
}

type SecureClipboard = Pick<Clipboard, 'setStringAsync' | 'clearPendingAsync' | 'cancelPendingAsync'>

export const clipboard: Clipboard = {
  getText: () => getStringAsync(),
  setText: (text) => setStringAsync(text),
  setStringAsync: async (text, options) => secureClipboard().setStringAsync(text, options),
  clearPendingAsync: async () => secureClipboard().clearPendingAsync(),
  cancelPendingAsync: async () => secureClipboard().cancelPendingAsync(),
}

function secureClipboard(): SecureClipboard {
  const module = requireOptionalNativeModule<SecureClipboard>('SecureClipboard')
  if (!module) throw new Error('SecureClipboard native module is not available')
  return module
}
