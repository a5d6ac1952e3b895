import { clipboard } from '@/device/clipboard'
import { i18n } from '@/i18n/i18n'

import { useNotifications } from './useNotifications'

export interface SecureCopyOptions {
  /** Seconds until the copy clears itself; 0: never. */
  ttl?: number
  ios?: { localOnly?: boolean }
  android?: { isSensitive?: boolean }
}

/** For what may not stay on the clipboard, nor show in the system's preview of it. */
export const secretCopyOptions: SecureCopyOptions = {
  ttl: 60,
  ios: { localOnly: true },
  android: { isSensitive: true },
}

const ignoreFailure = () => undefined

async function write(text: string, secure?: SecureCopyOptions): Promise<boolean> {
  if (secure) {
    return clipboard.setStringAsync(text, {
      ttlSeconds: secure.ttl ?? 0,
      localOnly: secure.ios?.localOnly ?? false,
      isSensitive: secure.android?.isSensitive ?? false,
    })
  }
  const written = await clipboard.setText(text)
  // The clearing of an earlier secret would take this text with it.
  if (written) await clipboard.cancelPendingAsync().catch(ignoreFailure)
  return written
}

export function useClipboard() {
  const { showNotification } = useNotifications()

  return {
    /** Whether the text is on the clipboard. The user is told of a success only. */
    async copy(value: unknown, secure?: SecureCopyOptions): Promise<boolean> {
      const written = await write(String(value), secure).catch(() => false)
      if (written) showNotification('success', i18n.t('copied.title'))
      return written
    },

    async paste(): Promise<string> {
      return clipboard.getText().catch(() => '')
    },

    /** Clears a secret at once, when its screen closes. */
    async clearSecureCopy(): Promise<void> {
      await clipboard.clearPendingAsync().catch(ignoreFailure)
    },
  }
}
