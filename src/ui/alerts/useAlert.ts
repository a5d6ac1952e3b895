import { createContext, use } from 'react'

import type { AlertButton, AlertOptions } from './safeAlert'

export interface AlertData {
  title: string
  message?: string
  buttons?: readonly AlertButton[]
  options?: AlertOptions
}

export interface AlertService {
  showAlert: (alert: AlertData) => void
  hideAlert: () => void
  /** The alert that the page itself draws. The phone's dialog draws its own: there is none then. */
  isVisible: boolean
  alertData: AlertData | undefined
}

export const AlertContext = createContext<AlertService | undefined>(undefined)

export function useAlert(): AlertService {
  const service = use(AlertContext)
  if (!service) throw new Error('useAlert must be used within an AlertProvider')
  return service
}
