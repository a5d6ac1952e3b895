import { Pressable, StyleSheet, View } from 'react-native'

import { useLocale } from '@/i18n/useLocale'
import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { Icon } from '@/ui/icons/Icon'
import { UiText } from '@/ui/text/UiText'
import { useTheme } from '@/ui/theme/useTheme'
import Picture from '@assets/illustrations/payment-card.svg'

import { cardShape } from './cardGeometry'
import type { CardStatusOut } from '../data/cardRecords'
import { maskedNumber } from '../parts/maskedNumber'
import { statusMark, type StatusMark } from '../parts/statusMarks'

interface CardItemProps {
  status?: CardStatusOut | null
  last4?: string
  /** The tags show only with it. */
  fundingAsset?: string
  onFundingSourcePress?: () => void
  onPress?: () => void
}

/** The tags are light in both themes. */
const TAG_TEXT = 'infoLabelText'

export function CardItem({
  status = 'ACTIVE',
  last4,
  fundingAsset,
  onFundingSourcePress,
  onPress,
}: CardItemProps) {
  const { t } = useLocale()
  const { colors } = useTheme()
  const mark = statusMark(status)

  return (
    <View style={styles.card}>
      <View style={[StyleSheet.absoluteFill, mark && styles.faded]}>
        <Picture width="100%" height="100%" aria-hidden />
      </View>
      {onPress && (
        <Pressable
          role="button"
          aria-label={`${t('tabs.card')} ${last4 ?? ''}`}
          onPress={onPress}
          style={StyleSheet.absoluteFill}
        />
      )}
      <View style={styles.footer}>
        <AmpBlockView style={styles.number}>
          {last4 ? (
            // White would be lost on a faded picture in the light theme.
            <UiText size={16} color={mark ? 'text' : 'labelTextColor'} numberOfLines={1}>
              {maskedNumber(last4)}
            </UiText>
          ) : null}
        </AmpBlockView>
        {fundingAsset ? (
          <View style={styles.tags}>
            <View style={[styles.tag, styles.untouchable, { backgroundColor: colors.cardAqua }]}>
              <UiText tx="card.tag.virtual" size={12} lineHeight={12} color={TAG_TEXT} uppercase />
            </View>
            <UiTouchable
              role="button"
              aria-label={`${t('card.change-funding-source.title')}: ${fundingAsset}`}
              hitSlop={{ top: 16, bottom: 12, left: 8, right: 12 }}
              onPress={onFundingSourcePress}
              style={[styles.tag, { backgroundColor: colors.labelMintBg }]}
            >
              <Icon name="link" size={12} color={TAG_TEXT} />
              <UiText size={12} lineHeight={12} color={TAG_TEXT} uppercase>
                {fundingAsset}
              </UiText>
            </UiTouchable>
          </View>
        ) : null}
      </View>
      {mark && <CardStatusBadge mark={mark} />}
    </View>
  )
}

function CardStatusBadge({ mark }: { mark: StatusMark }) {
  const { colors } = useTheme()
  return (
    <View style={[styles.badge, styles.untouchable, { backgroundColor: colors[mark.color] }]}>
      <Icon name={mark.icon} size={16} color="labelTextColor" />
      <UiText tx={mark.badge} size={12} font="medium" color="labelTextColor" />
    </View>
  )
}

const styles = StyleSheet.create({
  card: { ...cardShape, overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
  faded: { opacity: 0.2 },
  untouchable: { pointerEvents: 'none' },
  // It reaches beyond its content: a phone delivers no touch outside a control's parent.
  footer: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingLeft: 12,
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: 8,
    pointerEvents: 'box-none',
  },
  number: { paddingVertical: 12, pointerEvents: 'none' },
  // On a narrow card they stand one above the other, so that the number stays whole.
  tags: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    columnGap: 8,
    rowGap: 4,
    paddingVertical: 14,
    paddingRight: 12,
    pointerEvents: 'box-none',
  },
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    minHeight: 16,
    paddingHorizontal: 8,
    borderRadius: 25,
  },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderRadius: 8,
  },
})
