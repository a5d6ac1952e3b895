import { useEffect, useEffectEvent } from 'react'

import { useLocale } from '@/i18n/useLocale'
import { useCustomAlert } from '@/ui/alerts/useCustomAlert'
import { type ExtraField } from '@/wallet/data/assets/assetKinds'

import { type StartWarning } from '../data/startWarning'

/** Shows the warning that the form opens with, if there is one. */
export function useStartWarning(warning: StartWarning | undefined, onRead: () => void): void {
  const { t } = useLocale()
  const { alert } = useCustomAlert()

  const warn = useEffectEvent(() => {
    if (!warning) return
    alert(t(`withdrawal-screen.warning.${warning}.title`), t(`withdrawal-screen.warning.${warning}.text`), [
      { text: t('withdrawal-screen.warning.warningAction'), onPress: onRead },
    ])
  })
  useEffect(() => warn(), [])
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
