import type { LocalNotification, NotificationData, Notifications } from '@/device/notifications'
import { bringToFront } from '@/device/preview/activity'
import { call } from '@/device/preview/call'
import { drawNotice, removeNotice } from '@/device/preview/drawNotice'
import { onPhoneEvent } from '@/device/preview/events'
import { startEvent } from '@/device/preview/startEvent'
import { changeState, state } from '@/device/preview/state'
import type { StartEvent } from '@/device/preview/types'

const listeners = new Set<(data: NotificationData) => void>()
/** The start that a listener has heard of. */
let told: StartEvent | undefined

export const notifications: Notifications = {
  createChannel: (channel) => call('notifications', 'createChannel', [channel], () => {}),
  show: (notification) => call('notifications', 'show', [notification], () => show(notification)),
  onTap(f) {
    listeners.add(f)
    const start = startEvent()
    if (start?.type === 'tap' && start !== told) f(start.message.data ?? {})
    told = start
    return () => void listeners.delete(f)
  },
  clear: () => call('notifications', 'clear', [], clear),
  setBadge: (count) =>
    call('notifications', 'setBadge', [count], () => {
      if (count === state().badge) return
      changeState({ badge: count })
      if (count === 0) clear()
    }),
}

onPhoneEvent('tap', ({ message }) => tap(message.messageId, message.data ?? {}))

function show({ id, title, body, data }: LocalNotification) {
  changeState({ notifications: [...others(id), { id, title, body }] })
  drawNotice({ title, body }, () => bringToFront(() => tap(id, data)))
}

function clear() {
  changeState({ notifications: [] })
  removeNotice()
}

function tap(id: string | undefined, data: NotificationData) {
  changeState({ notifications: others(id) })
  for (const listener of [...listeners]) listener(data)
}

function others(id: string | undefined) {
  return state().notifications.filter((notification) => notification.id !== id)
}
