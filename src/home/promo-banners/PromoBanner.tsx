/*
 * Draws one promotional card as a link, with a cross over its corner. The banner's `id` picks its
 * texts and its `background` a colour of the theme, while both actions come from outside: the
 * banner's own `onPress` and the `onClose` of the caller.
 */
import { StyleSheet, View } from 'react-native'

import { useLocale } from '@/i18n/useLocale'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { Icon } from '@/ui/icons/Icon'
import { UiText } from '@/ui/text/UiText'
import { useTheme } from '@/ui/theme/useTheme'

import type { PromoBannerConfig } from './usePromoBanners'
import { CloseButton } from '../parts/CloseButton'

interface PromoBannerProps {
  banner: PromoBannerConfig
  width: number
  /**
   * The card doesn't hide itself; it stays until the caller stops drawing it.
   */
  onClose: () => void
}

export function PromoBanner({ banner: { id, background, icon, onPress }, width, onClose }: PromoBannerProps) {
  const { t } = useLocale()
  const { colors } = useTheme()
  // `as const` keeps the exact key in the type, so each banner `id` needs a title and a
  // description among the messages.
  const texts = `wallet-screen.promo-banners.${id}` as const

  // The cross lies on the card, not in it: a screen reader finds no control inside another.
  return (
    <View style={[styles.place, { width }]} testID={`promo-${id}`}>
      <UiTouchable
        role="link"
        onPress={onPress}
        style={[styles.card, { backgroundColor: colors[background] }]}
      >
        <View style={[styles.disc, { backgroundColor: colors.promoBannerIconBackground }]}>
          <Icon name={icon} size={20} color="promoBannerForeground" />
        </View>
        <View style={styles.texts}>
          <UiText
            tx={`${texts}.title`}
            font="medium"
            color="promoBannerForeground"
            numberOfLines={1}
            adjustsFontSizeToFit
            style={styles.title}
          />
          <UiText tx={`${texts}.description`} size={12} color="promoBannerForeground" />
        </View>
      </UiTouchable>
      <CloseButton label={t(`${texts}.title`)} onPress={onClose} style={styles.close} />
    </View>
  )
}

/**
 * The cross covers the strip from 16 to 32 from the card's end. The title stops at 24 + 12 = 36,
 * so the two don't touch.
 */
const styles = StyleSheet.create({
  place: { flexGrow: 1 },
  card: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingVertical: 12,
    paddingStart: 16,
    paddingEnd: 24,
    borderRadius: 16,
  },
  disc: { width: 36, height: 36, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, gap: 5 },
  title: { marginEnd: 12 },
  close: { position: 'absolute', top: 12, end: 16 },
})
