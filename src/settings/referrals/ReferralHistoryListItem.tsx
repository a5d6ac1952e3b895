import { View, StyleSheet } from 'react-native'

import { useLocale } from '@/i18n/useLocale'
import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { UiStatus, type StatusType } from '@/ui/display/UiStatus'
import { formatDate } from '@/ui/format/formatDate'
import { UiText } from '@/ui/text/UiText'
import { flex1, flexShrink1 } from '@/ui/theme/tokens'

import type { ReferralHistoryItem } from '../data/referrals/ReferralsAPI'

function pillType(status: string): StatusType {
  if (status === 'COMPLETED') return 'success'
  return status === 'DECLINED' ? 'warning' : 'info'
}

export function ReferralHistoryListItem({ item }: { item: ReferralHistoryItem }) {
  const { locale } = useLocale()
  return (
    <View style={styles.item}>
      <View style={styles.line}>
        <UiText numberOfLines={1} style={styles.code}>
          {item.link.code}
        </UiText>
        <AmpBlockView style={flex1}>
          <UiText size={12} font="medium" right aria-label={item.referee.email}>
            {item.referee.email.replace('@', '\u200b@')}
          </UiText>
        </AmpBlockView>
      </View>
      <View style={styles.line}>
        <UiText size={12} color="textGray" style={flexShrink1}>
          {formatDate(item.updated_at, locale)}
        </UiText>
        {item.status.message ? (
          <UiStatus status={item.status.message} type={pillType(item.status.type)} />
        ) : null}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  item: { gap: 4, paddingVertical: 16, paddingHorizontal: 8 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  code: { maxWidth: '50%' },
})
