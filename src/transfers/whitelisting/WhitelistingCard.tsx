import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { links } from '@/core/constants'
import { useIsInFront } from '@/core/hooks/useIsInFront'
import { useLocale } from '@/i18n/useLocale'
import { whitelistingSwitchTapAnalytics } from '@/integrations/analytics/taps'
import { UiSwitch } from '@/ui/choices/UiSwitch'
import { UiButton } from '@/ui/controls/UiButton'
import { UiLink } from '@/ui/controls/UiLink'
import { useActionRunner } from '@/ui/feedback/useActionRunner'
import { UiText } from '@/ui/text/UiText'
import { useTheme } from '@/ui/theme/useTheme'

import { formatHours } from './formatHours'
import { useWhitelistingFlow } from './useWhitelistingFlow'
import { cancelDisableWhitelisting, cancelEnableWhitelisting } from '../data/addressBookActions'
import { useWhitelisting } from '../data/useWhitelisting'

const texts = 'address-book.whitelisting'

export function WhitelistingCard() {
  const { t } = useLocale()
  const { colors } = useTheme()
  const run = useActionRunner()
  const focused = useIsInFront()
  const { isAvailable, enabled, period, isPending, canCancel, canCancelEnable, refresh } = useWhitelisting()
  const [isCancelling, setIsCancelling] = useState(false)
  const [closedFlows, setClosedFlows] = useState(0)

  const startFlow = useWhitelistingFlow(() => {
    // The switch has flipped at the tap: a new one shows what the server holds.
    setClosedFlows((count) => count + 1)
    refresh()
  })

  const read = useEffectEvent(refresh)
  useEffect(() => {
    if (isAvailable && focused) read()
  }, [isAvailable, focused])

  if (!isAvailable) return null

  function flip(on: boolean) {
    whitelistingSwitchTapAnalytics(on)
    startFlow(on ? 'enable' : 'disable')
  }

  async function cancel() {
    setIsCancelling(true)
    const action = canCancelEnable ? cancelEnableWhitelisting : cancelDisableWhitelisting
    await run(action())
    refresh()
    setIsCancelling(false)
  }

  return (
    <View style={[styles.card, { backgroundColor: colors.itemColor }]}>
      <View style={styles.row}>
        <View style={styles.texts}>
          <UiText tx={`${texts}.title`} font="medium" />
          <UiText tx={`${texts}.description`} size={12} color="textGray" />
          <UiLink size={12} numberOfLines={2} href={links.help.wallet} openInApp>
            {`${texts}.read-more`}
          </UiLink>
        </View>
        <UiSwitch
          key={closedFlows}
          haptic
          aria-label={t(`${texts}.title`)}
          value={enabled}
          disabled={isPending}
          onValueChange={flip}
          testID="whitelisting-switch"
        />
      </View>
      {canCancel && (
        <UiButton
          type="secondary"
          size="small"
          fullWidth
          loading={isCancelling}
          onPress={cancel}
          testID="whitelisting-cancel-button"
        >
          {`${texts}.cancel-button`}
        </UiButton>
      )}
      {isPending && (
        <UiText size={12} color="textGray" center>
          {t(`${texts}.pending.${enabled ? 'enabled' : 'disabled'}`, { period: formatHours(period, t) })}
        </UiText>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  card: { gap: 12, marginBottom: 16, padding: 12, borderRadius: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, alignItems: 'flex-start', gap: 4 },
})
