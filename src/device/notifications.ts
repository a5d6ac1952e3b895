import {
  addNotificationResponseReceivedListener,
  AndroidImportance,
  clearLastNotificationResponse,
  dismissAllNotificationsAsync,
  getBadgeCountAsync,
  getLastNotificationResponse,
  getPresentedNotificationsAsync,
  scheduleNotificationAsync,
  setBadgeCountAsync,
  setNotificationChannelAsync,
  setNotificationHandler,
} from 'expo-notifications'
import type { NotificationResponse, NotificationTrigger } from 'expo-notifications'

export type NotificationData = Record<string, unknown>

export interface LocalNotification {
  /** A notification with the id of one in view takes its place without a sound. */
  id: string
  channelId: string
  title: string
  body: string
  data: NotificationData
}

export interface Notifications {
  createChannel(channel: { id: string; name: string }): Promise<void>
  show(notification: LocalNotification): Promise<void>
  /** Also hands over the tap that started the app. */
  onTap(f: (data: NotificationData) => void): () => void
  /** Takes all in view away. */
  clear(): Promise<void>
  /** The number on the app's icon, where the launcher shows any. The notifications in view go together with it. */
  setBadge(count: number): Promise<void>
}

// Without this the system shows nothing while the app is in front. A push message that arrives then is shown by
// the app itself: the library must not show it, too.
setNotificationHandler({
  async handleNotification({ request }) {
    const show = !isPush(request.trigger)
    return { shouldShowBanner: show, shouldShowList: show, shouldPlaySound: show, shouldSetBadge: false }
  },
})

function isPush(trigger: NotificationTrigger): boolean {
  return trigger !== null && 'type' in trigger && trigger.type === 'push'
}

export const notifications: Notifications = {
  async createChannel({ id, name }) {
    await setNotificationChannelAsync(id, { name, importance: AndroidImportance.HIGH })
  },
  async show({ id, channelId, title, body, data }) {
    const inView = await getPresentedNotificationsAsync()
    const sound = !inView.some(({ request }) => request.identifier === id)
    await scheduleNotificationAsync({
      identifier: id,
      content: { title, body, data, sound },
      trigger: { channelId },
    })
  },
  onTap(f) {
    const handOn = ({ notification }: NotificationResponse) => {
      // The library would hand the same tap to the next listener, too.
      clearLastNotificationResponse()
      f(notification.request.content.data ?? {})
    }
    const start = getLastNotificationResponse()
    if (start) handOn(start)
    const subscription = addNotificationResponseReceivedListener(handOn)
    return () => subscription.remove()
  },
  clear: dismissAllNotificationsAsync,
  async setBadge(count) {
    // The library clears all notifications at a 0, also where there is no number to take away.
    if (count !== (await getBadgeCountAsync())) await setBadgeCountAsync(count)
  },
}
