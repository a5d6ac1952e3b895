/*
 * Passes the toast functions down the React tree by context, so that a component can raise a toast
 * without knowing who draws it.
 */
import { createContext, use } from 'react'

import type { NotificationType } from './UiNotification'

export interface Notifications {
  /** Shows a toast for five seconds. The message is translated already. */
  showNotification: (type: NotificationType, message: string) => void
  hideNotification: (id: string) => void
}

/**
 * Undefined by default, so that a missing provider is noticed on first use and toasts do not
 * vanish silently.
 */
export const NotificationsContext = createContext<Notifications | undefined>(undefined)

export function useNotifications(): Notifications {
  const notifications = use(NotificationsContext)
  if (!notifications) throw new Error('useNotifications must be used within a NotificationsProvider')
  return notifications
}
