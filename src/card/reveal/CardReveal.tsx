/*
 * Shows the data of a card in a sheet, in whichever form useReveal reports: a loader, lines to
 * copy, a web page of the issuer, or nothing. For the lines, the number and code from the reveal
 * are joined with the holder and expiry from the store. Screen capture is prevented for as long as
 * the component is mounted, whatever the view.
 */
import { StyleSheet, View } from 'react-native'

import { usePreventScreenCapture } from '@/auth/lock/usePreventScreenCapture'
import { isWebAddress } from '@/core/links/isWebAddress'
import { useAppSelector } from '@/core/state'
import { countryName } from '@/core/text/countryName'
import { WebPage } from '@/device/WebPage'
import { useLocale } from '@/i18n/useLocale'
import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { Preloader } from '@/ui/controls/Preloader'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { secretCopyOptions, useClipboard } from '@/ui/feedback/useClipboard'
import { Icon } from '@/ui/icons/Icon'
import { BottomSheetBlurScrollView } from '@/ui/sheets/BottomSheetBlurScrollView'
import { UiText } from '@/ui/text/UiText'
import { borderRadiusBackground } from '@/ui/theme/tokens'
import { useTheme } from '@/ui/theme/useTheme'

import { cardDetailLines, ISSUER_PAGE_HEIGHT, issuerPageFrame, type CardDetail } from './revealTexts'
import { useReveal } from './useReveal'

/**
 * Neither the reveal nor the store supplies a country here, so the last line takes it from this
 * constant.
 */
const ISSUER_COUNTRY = 'PR'

export function CardReveal({ cardId }: { cardId: string }) {
  usePreventScreenCapture('card-reveal')
  const { colors } = useTheme()
  // An absent name becomes an empty string, as does an absent expiry below, and cardDetailLines
  // then leaves out that line.
  const holder = useAppSelector((state) => state.authStore.name ?? '')
  const expiry = useAppSelector((state) => state.cardStore.cardDetails[cardId]?.expiry_at ?? '')
  const revealed = useReveal(cardId)

  switch (revealed.view) {
    case 'busy':
      return (
        <View style={styles.loader}>
          <Preloader size={34} />
        </View>
      )
    case 'lines':
      return (
        <BottomSheetBlurScrollView>
          <AmpBlockView block style={[borderRadiusBackground.styles, styles.lines]}>
            {cardDetailLines({ ...revealed, holder, expiry, country: countryName(ISSUER_COUNTRY) }).map(
              (line) => (
                <CardDetailRow key={line.label} {...line} />
              ),
            )}
          </AmpBlockView>
        </BottomSheetBlurScrollView>
      )
    // The address is set into a local page as a frame, painted in the colour of the sheet so that
    // no edge shows around it. The check given as mayOpen is a test for web addresses.
    case 'page':
      return (
        <AmpBlockView block style={styles.page}>
          <WebPage
            html={issuerPageFrame(revealed.address, colors.backgroundBottomSheet)}
            mayOpen={isWebAddress}
            style={styles.fill}
          />
        </AmpBlockView>
      )
    // Also the view behind the alert after a failed request; useReveal closes the sheet once that
    // is answered.
    case 'nothing':
      return null
  }
}

/**
 * What is read and what is copied may differ: a number shown as 3782 8224 6310 005 is copied as
 * 378282246310005. Secret values are copied with options of their own, and the spoken label names
 * the line, as the icon alone would be the same on each row.
 */
function CardDetailRow({ label, shown, value, secret }: CardDetail) {
  const { t } = useLocale()
  const { colors } = useTheme()
  const { copy } = useClipboard()

  return (
    <View style={[styles.row, { backgroundColor: colors.card }]}>
      <View style={styles.texts}>
        <UiText tx={label} size={10} color="textGray" uppercase />
        <UiText>{shown}</UiText>
      </View>
      <UiTouchable
        role="button"
        aria-label={`${t('settings-screen.tfa.setup.copy-token')}: ${t(label)}`}
        onPress={() => copy(value, secret ? secretCopyOptions : undefined)}
        style={styles.copy}
      >
        <Icon name="copy" size={18} />
      </UiTouchable>
    </View>
  )
}

/**
 * The page is as high as the frame inside it, but may shrink where the sheet has less room.
 */
const styles = StyleSheet.create({
  loader: { paddingVertical: 80 },
  lines: { gap: 2 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 56, paddingStart: 16, paddingEnd: 4 },
  texts: { flex: 1, gap: 4, paddingVertical: 8 },
  copy: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  page: { height: ISSUER_PAGE_HEIGHT, flexShrink: 1 },
  fill: { flex: 1, backgroundColor: 'transparent' },
})
