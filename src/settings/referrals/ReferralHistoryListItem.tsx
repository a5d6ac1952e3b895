import { View, StyleSheet } from 'react-native'

import { useLocale } from '@/i18n/useLocale'
import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { UiStatus, type StatusType } from '@/ui/display/UiStatus'
import { formatDate } from '@/ui/format/formatDate'
import { UiText } from '@/ui/text/UiText'

import type { ReferralHistoryItem } from '../data/referrals/ReferralsAPI'

function pillType(status: string): StatusType {
  if (status === 'COMPLETED') return 'success'
  return status === 'DECLINED' ? 'warning' : 'info'
}

export function ReferralHistoryListItem({ item }: { item: ReferralHistoryItem }) {
  const { locale } = useLocale()
  return (
    <View style={styles.row}>
      <View style={styles.invitation}>
        <UiText numberOfLines={1}>{item.link.code}</UiText>
        <UiText size={12} color="textGray">
          {formatDate(item.updated_at, locale)}
        </UiText>
      </View>
      <View style={styles.friend}>
        <AmpBlockView style={styles.email}>
          <UiText size={12} font="medium" right aria-label={item.referee.email}>
            {item.referee.email.replace('@', '\u200b@')}
          </UiText>
        </AmpBlockView>
        {item.status.message ? (
          <UiStatus status={item.status.message} type={pillType(item.status.type)} />
        ) : null}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 16, paddingHorizontal: 8 },
  invitation: { maxWidth: '50%', gap: 2 },
  friend: { flex: 1, alignItems: 'flex-end', gap: 4 },
  email: { alignSelf: 'stretch' },
})
