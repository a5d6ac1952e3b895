import { type ReactNode, useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { isCovered, uncovered, useIsCovered } from '@/core/cover'
import { isWeb } from '@/core/platform'
import { screenReader } from '@/device/screenReader'
import { errorHaptic, successHaptic } from '@/ui/theme/haptics'

import { ToastMotion } from './ToastMotion'
import { type NotificationType, UiNotification } from './UiNotification'
import { NotificationsContext } from './useNotifications'

interface Toast {
  id: string
  type: NotificationType
  message: string
}

const LIFETIME = 5000

export function NotificationsProvider({ children }: { children: ReactNode }) {
  const [toasts, setToasts] = useState<readonly Toast[]>([])
  const count = useRef(0)
  const timers = useRef(new Set<ReturnType<typeof setTimeout>>())
  const covered = useIsCovered()

  useEffect(() => {
    const running = timers.current
    return () => running.forEach(clearTimeout)
  }, [])

  const hideNotification = (id: string) => setToasts((shown) => shown.filter((toast) => toast.id !== id))

  const present = (type: NotificationType, message: string) => {
    if (type === 'success') void successHaptic()
    if (type === 'error') void errorHaptic()
    // A live region would have to stand there before its text does.
    screenReader.announce(message)

    const id = String(++count.current)
    setToasts((shown) => [...shown, { id, type, message }])
    const timer = setTimeout(() => {
      timers.current.delete(timer)
      hideNotification(id)
    }, LIFETIME)
    timers.current.add(timer)
  }

  const showNotification = (type: NotificationType, message: string) => {
    if (isCovered()) void uncovered().then((wanted) => wanted && present(type, message))
    else present(type, message)
  }

  return (
    <NotificationsContext value={{ showNotification, hideNotification }}>
      {children}
      <View style={[styles.stack, covered && styles.hidden]}>
        {toasts.map(({ id, type, message }) => (
          <ToastMotion key={id}>
            <UiNotification type={type} message={message} onPress={() => hideNotification(id)} />
          </ToastMotion>
        ))}
      </View>
    </NotificationsContext>
  )
}

const styles = StyleSheet.create({
  hidden: { display: 'none' },
  stack: {
    position: 'absolute',
    zIndex: 1000,
    top: isWeb ? 32 : 70,
    start: 10,
    end: 10,
    gap: 8,
    pointerEvents: 'box-none',
    ...(isWeb && { maxWidth: 960, marginHorizontal: 'auto' }),
  },
})
