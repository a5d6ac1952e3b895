import { useEffect, useEffectEvent, useState, type RefObject } from 'react'
import { type TextInputInstance } from 'react-native'

import { keyboard } from '@/device/keyboard'
import { useLocale } from '@/i18n/useLocale'
import { useCustomAlert } from '@/ui/alerts/useCustomAlert'
import { useIsSheetOpen } from '@/ui/sheets/useBottomSheet'
import { type ExtraField } from '@/wallet/data/assets/assetKinds'

import { type StartWarning } from '../data/startWarning'

/** A field takes the focus only once the alert over it has gone. */
const ALERT_GONE_MS = 400

/** Shows the warning that the form opens with, if there is one, and leads on from it to the first field. */
export function useStartWarning(
  warning: StartWarning | undefined,
  firstField: RefObject<TextInputInstance | null>,
): void {
  const { t } = useLocale()
  const { alert } = useCustomAlert()
  const isSheetOpen = useIsSheetOpen()
  const [read, setRead] = useState(false)
  // Whoever has gone on by themselves, to the saved addresses or to another field, is left alone.
  if (read && isSheetOpen) setRead(false)

  const warn = useEffectEvent(() => {
    if (!warning) return
    alert(t(`withdrawal-screen.warning.${warning}.title`), t(`withdrawal-screen.warning.${warning}.text`), [
      { text: t('withdrawal-screen.warning.warningAction'), onPress: () => setRead(true) },
    ])
  })
  useEffect(() => warn(), [])
  useEffect(() => {
    if (!read) return undefined
    const timer = setTimeout(() => keyboard.focusedField() ?? firstField.current?.focus(), ALERT_GONE_MS)
    return () => clearTimeout(timer)
  }, [read, firstField])
}

/** Asks before money is sent without the tag or memo that its recipient may need. */
export function useEmptyFieldWarning(): (missing: ExtraField, goOn: () => void) => void {
  const { t } = useLocale()
  const { alert } = useCustomAlert()

  return (missing, goOn) => {
    const field = t(`withdrawal-screen.form.alert.${missing}`)
    alert(
      t('withdrawal-screen.form.alert.title', { field }),
      t('withdrawal-screen.form.alert.text', { field }),
      [
        { text: t('withdrawal-screen.form.alert.buttons.cancel'), style: 'cancel' },
        { text: t('withdrawal-screen.form.alert.buttons.confirm'), onPress: goOn },
      ],
      { cancelable: false },
    )
  }
}
