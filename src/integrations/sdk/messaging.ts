import {
  getMessaging,
  getToken,
  onMessage,
  setBackgroundMessageHandler,
  type RemoteMessage,
} from '@react-native-firebase/messaging'
import { getPermissionsAsync, requestPermissionsAsync } from 'expo-notifications'

export interface Messaging {
  hasPermission(): Promise<MessagingAuthorizationStatus>
  requestPermission(options: MessagingPermissionOptions): Promise<MessagingAuthorizationStatus>
  getToken(): Promise<string>
  /** Messages that arrive in the foreground. */
  onMessage(handler: (message: PushMessage) => void): () => void
  /** Messages that arrive in the background and are not shown by the system itself. */
  setBackgroundMessageHandler(handler: (message: PushMessage) => Promise<void>): void
}

export type MessagingAuthorizationStatus = 'authorized' | 'provisional' | 'denied' | 'not-determined'

interface MessagingPermissionOptions {
  alert: boolean
  announcement: boolean
  badge: boolean
  criticalAlert: boolean
  carPlay: boolean
  provisional: boolean
  sound: boolean
}

export interface PushMessage {
  messageId?: string
  notification?: { title?: string; body?: string; android?: { imageUrl?: string } }
  data?: { [key: string]: string }
}

// The messaging library's own permission calls are deprecated and skip Android's run-time permission.
export const messaging: Messaging = {
  hasPermission: async () => toStatus(await getPermissionsAsync()),
  // Android grants everything or nothing: the options only speak to an iPhone.
  requestPermission: async () => toStatus(await requestPermissionsAsync()),
  getToken: async () => getToken(getMessaging()),
  onMessage: (handler) => onMessage(getMessaging(), (message) => handler(toPushMessage(message))),
  setBackgroundMessageHandler(handler) {
    setBackgroundMessageHandler(getMessaging(), async (message) => {
      // The library hands over what the system is showing already.
      if (!message.notification) await handler(toPushMessage(message))
    })
  },
}

function toStatus(permission: { granted: boolean; status: string }): MessagingAuthorizationStatus {
  if (permission.granted) return 'authorized'
  return permission.status === 'undetermined' ? 'not-determined' : 'denied'
}

function toPushMessage({ messageId, notification, data }: RemoteMessage): PushMessage {
  const texts = Object.entries(data ?? {}).filter(
    (entry): entry is [string, string] => typeof entry[1] === 'string',
  )
  return { messageId, notification, data: data && Object.fromEntries(texts) }
}
