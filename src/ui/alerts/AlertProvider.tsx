import { type ReactNode, useRef, useState } from 'react'

import { isWeb } from '@/core/platform'

import { CustomAlert } from './CustomAlert'
import { lockAlert, safeAlert } from './safeAlert'
import { AlertContext, type AlertData } from './useAlert'

/** `ofLock`: the alerts asked for inside it are the lock's own. */
export function AlertProvider({ children, ofLock = false }: { children: ReactNode; ofLock?: boolean }) {
  const [alertData, setAlertData] = useState<AlertData>()
  const busy = useRef(false)

  const showAlert = (alert: AlertData) => {
    if (!isWeb) {
      const show = ofLock ? lockAlert : safeAlert
      show(alert.title, alert.message, alert.buttons, alert.options)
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
