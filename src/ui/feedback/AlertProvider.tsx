import { type ReactNode, useRef, useState } from 'react'

import { isWeb } from '@/core/platform'

import { CustomAlert } from './CustomAlert'
import { safeAlert } from './safeAlert'
import { AlertContext, type AlertData } from './useAlert'

export function AlertProvider({ children }: { children: ReactNode }) {
  const [alertData, setAlertData] = useState<AlertData>()
  const busy = useRef(false)

  const showAlert = (alert: AlertData) => {
    if (!isWeb) {
      safeAlert(alert.title, alert.message, alert.buttons, alert.options)
      return
    }
    if (busy.current) return
    busy.current = true
    setAlertData(alert)
  }

  const hideAlert = () => {
    busy.current = false
    setAlertData(undefined)
  }

  return (
    <AlertContext value={{ showAlert, hideAlert, isVisible: alertData !== undefined, alertData }}>
      {children}
      <CustomAlert />
    </AlertContext>
  )
}
