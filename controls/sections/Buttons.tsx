/*
 * Shows the buttons, links and loaders in their states. Most samples are fixed, but two react: one
 * button runs through a busy phase of two seconds, and the toggle button switches on and off. Both
 * keep their state in this component, and no request is sent.
 */
import { useState } from 'react'
import { View } from 'react-native'

import { Preloader } from '@/ui/controls/Preloader'
import { UiButton } from '@/ui/controls/UiButton'
import { UiLink } from '@/ui/controls/UiLink'
import { UiNavigationButton } from '@/ui/controls/UiNavigationButton'
import { UiToggleButton } from '@/ui/controls/UiToggleButton'
import { Icon } from '@/ui/icons/Icon'
import { UiText } from '@/ui/text/UiText'
import { useTheme } from '@/ui/theme/useTheme'

import { Samples, Section } from '../Section'

/**
 * `as const` keeps the literal types, such as 'large' instead of string, so that an entry can be
 * spread into the props of a button. Size and type together form the React key below, so no pair
 * may occur twice.
 */
const looks = [
  { size: 'large', type: 'primary' },
  { size: 'medium', type: 'primary' },
  { size: 'medium', type: 'secondary' },
  { size: 'small', type: 'primary' },
  { size: 'small', type: 'secondary' },
] as const

/**
 * Stands for a request in `send`. The promise always resolves and never rejects.
 */
const twoSeconds = () => new Promise((resolve) => setTimeout(resolve, 2000))

export function Buttons() {
  const { colors } = useTheme()
  // Drives both the active look and the check icon of the toggle button. When it is false,
  // `leftIcon` receives false and not an element.
  const [active, setActive] = useState(true)
  const [busy, setBusy] = useState(false)

  // The flag goes up before the wait and comes down after it, so the button shows its loader for
  // about two seconds. There is no `finally` because the wait cannot fail; work that can fail
  // would need one, or the button would stay busy.
  async function send() {
    setBusy(true)
    await twoSeconds()
    setBusy(false)
  }

  // The first section crosses the five looks with three states, which makes fifteen buttons in
  // rows of three; `flex: 1` gives the buttons of a row equal widths. The state is spread after
  // the look, so it would win if both set the same prop. The index can serve as key because the
  // list of states never changes its order.
  return (
    <>
      <Section title="Buttons: at rest, disabled, busy">
        {looks.map((look) => (
          <View key={`${look.size} ${look.type}`} style={{ flexDirection: 'row', gap: 12 }}>
            {[{}, { disabled: true }, { loading: true }].map((state, index) => (
              <View key={index} style={{ flex: 1 }}>
                <UiButton {...look} {...state} fullWidth>
                  common-bottom-sheet.confirmation.buttons.confirm
                </UiButton>
              </View>
            ))}
          </View>
        ))}
        <UiButton fullWidth haptic loading={busy} onPress={send}>
          activate-account-screen.resend-code-without-timer
        </UiButton>
        <UiButton fullWidth type="secondary" leftIcon={<Icon name="google" size={16} />} iconOffset={8}>
          A label that is much too long for one line gives way at its end
        </UiButton>
      </Section>

      <Section title="With icons, round, toggled">
        <Samples>
          <UiButton leftIcon={<Icon name="arrow-down-left" size={20} color="lightText" />}>Deposit</UiButton>
          <UiButton type="secondary" leftIcon={<Icon name="exchange" size={20} color="text" />}>
            Exchange
          </UiButton>
          <UiButton type="secondary" circle aria-label="Withdraw">
            <Icon name="arrow-up-right" size={20} color="text" />
          </UiButton>
          <UiButton
            type="secondary"
            size="small"
            glass
            leftIcon={<Icon name="history" size={16} color="text" />}
          >
            History
          </UiButton>
          <UiToggleButton
            type="secondary"
            size="small"
            active={active}
            onPress={() => setActive(!active)}
            leftIcon={active && <Icon name="check" size={16} color="toggleButtonCheck" />}
          >
            Hide Small Balances
          </UiToggleButton>
          <UiButton type="secondary" size="small" circle aria-label="Search">
            <Icon name="search" size={16} color="text" />
          </UiButton>
          <UiButton type="secondary" size="small" circle>
            AB
          </UiButton>
          <UiButton icon={<Icon name="plus" size={20} color="lightText" />} aria-label="Add" />
        </Samples>
      </Section>

      <Section title="Links, header buttons, loader">
        <Samples>
          <UiLink href="https://velmo.test">Forgot password?</UiLink>
          <UiLink loading>Resend code</UiLink>
          <UiNavigationButton aria-label="Back">
            <Icon name="arrow-left" size={21.33} />
          </UiNavigationButton>
          <UiNavigationButton aria-label="Share" buttonIsTouchableOpacity>
            <Icon name="share-2" size={21.33} />
          </UiNavigationButton>
          <Preloader />
          <Preloader size={40} color={colors.link} />
        </Samples>
        <UiText>
          By signing up you agree to the <UiLink size={14}>Terms and Conditions</UiLink> and the{' '}
          <UiLink size={14}>Privacy Policy</UiLink>, which you have read.
        </UiText>
      </Section>
    </>
  )
}
