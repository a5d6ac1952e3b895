import { useRef } from 'react'
import { View, StyleSheet } from 'react-native'

import { countryName } from '@/core/text/countryName'
import { useLocale } from '@/i18n/useLocale'
import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import type { ActiveSession } from '@/session/AccountAPI'
import { UiButton } from '@/ui/controls/UiButton'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { UiTooltip, type UiTooltipHandle } from '@/ui/feedback/UiTooltip'
import { formatDate } from '@/ui/format/formatDate'
import { Icon } from '@/ui/icons/Icon'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'
import { UiText } from '@/ui/text/UiText'
import { flex1 } from '@/ui/theme/tokens'

interface AccountSessionItemProps {
  session: ActiveSession
  /** After an attempt to end the session. */
  onTerminate: () => void
}

export function AccountSessionItem({ session, onTerminate }: AccountSessionItemProps) {
  const { t, locale } = useLocale()
  const { showBottomSheet } = useBottomSheet()
  const details = useRef<UiTooltipHandle>(null)

  const device = [session.os, session.browser].filter(Boolean).join(', ')
  const country = countryName(session.country)
  const activity = t('settings-screen.sessions.last-activity.title', {
    date: session.is_current
      ? t('settings-screen.sessions.last-activity.current')
      : formatDate(session.last_seen && session.last_seen * 1000, locale),
  })

  return (
    <View style={styles.row} testID={`session-${session.id}`}>
      <UiTouchable role="button" hitSlop={4} onPress={() => details.current?.open()} style={flex1}>
        <AmpBlockView style={styles.lines}>
          <View style={styles.line}>
            <UiText size={12} font="medium" numberOfLines={1} ellipsizeMode="middle" style={styles.device}>
              {device}
            </UiText>
            <UiText size={12} right numberOfLines={1} ellipsizeMode="middle" style={flex1}>
              {session.ip}
            </UiText>
          </View>
          <View style={styles.line}>
            <UiText size={12} color="textGray" style={flex1}>
              {activity}
            </UiText>
            <UiText size={12} color="textGray" right numberOfLines={1} style={styles.country}>
              {country}
            </UiText>
          </View>
        </AmpBlockView>
      </UiTouchable>
      {!session.is_current && (
        <UiButton
          type="secondary"
          size="small"
          haptic
          icon={<Icon name="trash-2" size={16} color="text" />}
          aria-label={`${t('settings-screen.sessions.terminate-confirmation.title')}: ${device}`}
          onPress={() => showBottomSheet('sessionsTerminate', { id: session.id, onTerminate })}
        />
      )}
      <UiTooltip ref={details}>
        <AmpBlockView style={styles.lines}>
          <UiText font="medium">{device}</UiText>
          <UiText>{session.ip}</UiText>
          <UiText color="textGray">{activity}</UiText>
          <UiText color="textGray">{country}</UiText>
        </AmpBlockView>
      </UiTooltip>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  lines: { gap: 4 },
  line: { flexDirection: 'row', gap: 8 },
  device: { maxWidth: '75%' },
  country: { maxWidth: '40%' },
})
