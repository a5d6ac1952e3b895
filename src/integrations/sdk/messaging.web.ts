import { isActive } from '@/device/preview/activity'
import { call } from '@/device/preview/call'
import { record } from '@/device/preview/calls'
import { onPhoneEvent } from '@/device/preview/events'
import { requestPermission } from '@/device/preview/permission'
import { settings } from '@/device/preview/settings'

import type { Messaging, MessagingAuthorizationStatus, PushMessage } from './messaging'

let inBackground: ((message: PushMessage) => Promise<void>) | undefined

onPhoneEvent('push', ({ message }) => {
  if (!isActive()) void inBackground?.(message)
})

export const messaging: Messaging = {
  hasPermission: () => call('messaging', 'hasPermission', [], status),
  requestPermission: (options) =>
    call('messaging', 'requestPermission', [options], async () => {
      await requestPermission('messaging', 'notifications', 'Allow Velmo to send you notifications?')
      return status()
    }),
  getToken: () => call('messaging', 'getToken', [], () => 'push-7f3a'),
  onMessage(handler) {
    record('messaging', 'onMessage')
    return onPhoneEvent('push', ({ message }) => {
      if (isActive()) handler(message)
    })
  },
  setBackgroundMessageHandler(handler) {
    record('messaging', 'setBackgroundMessageHandler')
    inBackground = handler
  },
}

function status(): MessagingAuthorizationStatus {
  const { notifications } = settings().permissions
  if (notifications === 'ask') return 'not-determined'
  return notifications === 'granted' ? 'authorized' : 'denied'
}
