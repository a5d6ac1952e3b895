/*
 * Takes a new PIN twice, encrypts it and sends it for one card. The field, once filled, and the
 * submit button both end in complete, which refuses the digits, moves on to the second step or
 * hands them to submit. All that is drawn comes from a single Entry, replaced as a whole at each
 * step, while a ref blocks a second submission. Success opens a sheet, and closing that leads back
 * to the card.
 */
import { useNavigation } from 'expo-router'
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { useWhenInFront } from '@/core/hooks/useWhenInFront'
import { useAppDispatch } from '@/core/state'
import { keyboard } from '@/device/keyboard'
import type { MessageKey } from '@/i18n/i18n'
import { useLocale } from '@/i18n/useLocale'
import { navigateToCard } from '@/shell/navigation'
import type { AppDispatch } from '@/store'
import { useCustomAlert } from '@/ui/alerts/useCustomAlert'
import { UiButton } from '@/ui/controls/UiButton'
import { useError } from '@/ui/feedback/useError'
import { UiCodeInputInner } from '@/ui/inputs/UiCodeInputInner'
import { EqualShares } from '@/ui/layout/EqualShares'
import { Page } from '@/ui/layout/Page'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'
import { UiText } from '@/ui/text/UiText'

import { isPinTooSimple, PIN_LENGTH, pinBlock } from './pin'
import { PinSetSuccess } from './PinSetSuccess'
import { setPin } from '../data/cardActions'
import { encryptCardSecret, generateSessionId } from '../data/cardSecret'

interface Entry {
  step: 'enter' | 'confirm' | 'submitting' | 'done'
  /** What the first step was left with. */
  first: string
  digits: string
  mismatch: boolean
}

/**
 * Spread into every new step, so whatever is not named there is cleared: going on to confirm
 * empties the field and keeps only the first PIN.
 */
const start: Entry = { step: 'enter', first: '', digits: '', mismatch: false }

/**
 * Each attempt generates its own key and session id; the request carries the id and the encrypted
 * block, not the key. The unwrap turns a rejected action into a throw, which the catch in submit
 * depends on.
 */
async function sendPin(dispatch: AppDispatch, card_id: string, pin: string) {
  const { secretKey, sessionId } = generateSessionId()
  const encrypted_pin = encryptCardSecret(pinBlock(pin), secretKey)
  await dispatch(setPin({ card_id, session_id: sessionId, encrypted_pin })).unwrap()
}

export function PinForm({ cardId }: { cardId: string }) {
  const { t } = useLocale()
  const dispatch = useAppDispatch()
  const navigation = useNavigation()
  const { alert } = useCustomAlert()
  const { errorAlert } = useError()
  const { showBottomSheet } = useBottomSheet()
  const whenInFront = useWhenInFront()
  const [{ step, first, digits, mismatch }, setEntry] = useState(start)
  // The last digit and the button may both complete the step before it is drawn again.
  const sending = useRef(false)

  const tell = (message: MessageKey) => alert('', t(message), [{ text: t('alert.ok') }])

  const leave = () => whenInFront(() => navigateToCard({ dismiss: true }))

  async function submit(pin: string) {
    // Set before the first await, and left set after success, so a finished form cannot send
    // again. Only a failure clears it.
    sending.current = true
    setEntry({ ...start, step: 'submitting', digits: pin })
    try {
      await sendPin(dispatch, cardId, pin)
      setEntry({ ...start, step: 'done' })
      keyboard.dismiss()
      // Leaving hangs on the closing of the sheet, so the card page does not replace this one
      // while the message is being read.
      showBottomSheet(
        'component',
        { component: <PinSetSuccess /> },
        {
          onClose: leave,
          concludes: { isOpen: navigation.isFocused, title: t('card.settings.set-pin.success-title') },
        },
      )
    } catch (error) {
      sending.current = false
      // After a failure both entries are gone and the PIN is typed anew from the first step.
      setEntry(start)
      errorAlert(error)
    }
  }

  function complete(pin: string) {
    if (sending.current) return
    // The button passes on whatever the field holds, so a short PIN such as 258 can get here. It
    // stays in the field to be completed.
    if (pin.length < PIN_LENGTH) {
      tell('card.settings.set-pin.error-incomplete')
    } else if (step === 'confirm') {
      // With 2580 first and 2581 second, both are dropped and the first step returns with the
      // mismatch text, which goes at the next typing.
      if (pin === first) void submit(pin)
      else setEntry({ ...start, mismatch: true })
    } else if (isPinTooSimple(pin)) {
      tell('card.settings.set-pin.error-too-simple')
      setEntry(start)
    } else {
      setEntry({ ...start, step: 'confirm', first: pin })
    }
  }

  const buttons = (
    <EqualShares>
      <UiButton type="secondary" fullWidth onPress={leave}>
        card.settings.set-pin.cancel
      </UiButton>
      <UiButton fullWidth loading={step === 'submitting'} onPress={() => complete(digits)}>
        card.settings.set-pin.submit
      </UiButton>
    </EqualShares>
  )
  // False while submitting and when done too, so the field keeps its second key and is not mounted
  // again during sending. Between enter and confirm the key does change, and the fresh field takes
  // the focus again.
  const entering = step === 'enter'
  return (
    <Page action={buttons}>
      <UiText
        tx={entering ? 'card.settings.set-pin.description' : 'card.settings.set-pin.confirm-description'}
        aria-live="polite"
        center
        style={styles.description}
      />
      <View style={styles.field}>
        <UiCodeInputInner
          key={entering ? 'first' : 'second'}
          length={PIN_LENGTH}
          secure
          autoFocus
          value={digits}
          error={mismatch}
          disabled={step === 'submitting' || step === 'done'}
          onChangeText={(typed) => setEntry((entry) => ({ ...entry, digits: typed, mismatch: false }))}
          onCodeFilled={complete}
        />
        {mismatch && (
          <UiText tx="card.settings.set-pin.error-mismatch" role="alert" color="notification" center />
        )}
      </View>
    </Page>
  )
}

const styles = StyleSheet.create({
  // Two lines high in both steps, so that the cells stay where they are.
  description: { minHeight: 40 },
  field: { gap: 12 },
})
