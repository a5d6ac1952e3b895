import { useState, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import type { MessageKey } from '@/i18n/i18n'
import { useLocale } from '@/i18n/useLocale'
import { Preloader } from '@/ui/controls/Preloader'
import { useTheme } from '@/ui/theme/useTheme'

import { UiTimer } from './UiTimer'

interface ResendMailProps {
  /** Stands before the time that is left. */
  countdown: MessageKey
  /** Tells whether the user has to wait again before the next mail. */
  send: () => Promise<boolean>
  /** Draws the offer once the time is up. */
  children: (press: () => void) => ReactNode
}

/** Offers to send a mail again, a minute after the last one. */
export function ResendMail({ countdown, send, children }: ResendMailProps) {
  const { t } = useLocale()
  const { colors } = useTheme()
  const [waiting, setWaiting] = useState(true)
  const [sending, setSending] = useState(false)

  async function press() {
    setSending(true)
    setWaiting(await send())
    setSending(false)
  }

  return (
    <View style={styles.line}>
      {waiting && (
        <UiTimer center timerIsOver={() => setWaiting(false)}>
          {t(countdown)}
        </UiTimer>
      )}
      {!waiting && (sending ? <Preloader color={colors.link} /> : children(press))}
    </View>
  )
}

// As high as the loader, so that nothing moves when it comes.
const styles = StyleSheet.create({ line: { minHeight: 24, alignItems: 'center', justifyContent: 'center' } })
