/*
 * Shown while an application is being decided. The poller is mounted with the page, so asking for
 * news lasts as long as this body is on screen. Manual review differs from the ordinary wait in
 * its texts, its colors and a button that leads home.
 */
import { StyleSheet } from 'react-native'

import { useLocale } from '@/i18n/useLocale'
import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { navigateToHome } from '@/shell/navigation'
import { Preloader } from '@/ui/controls/Preloader'
import { UiButton } from '@/ui/controls/UiButton'
import { Page } from '@/ui/layout/Page'
import { UiText } from '@/ui/text/UiText'

import { CardApplicationPoller } from '../parts/CardApplicationPoller'
import { useNoticeOffset } from '../parts/CardNotice'

export function ApplicationPendingBody({ manualReview }: { manualReview: boolean }) {
  const { t } = useLocale()
  const paddingTop = useNoticeOffset()
  // The common start of two message keys: with manual review the title is read from
  // card.application.manual-review.title, and the description likewise.
  const texts = manualReview ? 'card.application.manual-review' : 'card.application.in-progress'

  const gotIt = (
    <UiButton type="secondary" fullWidth onPress={() => navigateToHome()}>
      card.application.manual-review.button
    </UiButton>
  )
  // The description is a list of paragraphs. Each one serves as its own key, so no two in a text
  // may be alike.
  return (
    <Page action={manualReview && gotIt} style={{ paddingTop }}>
      <CardApplicationPoller />
      <Preloader size={32} color={manualReview ? 'text' : 'textGray'} />
      <AmpBlockView style={styles.texts}>
        <UiText tx={`${texts}.title`} role="heading" size={16} font="medium" center />
        {t(`${texts}.description`).map((paragraph) => (
          <UiText key={paragraph} center style={manualReview && styles.faint}>
            {paragraph}
          </UiText>
        ))}
      </AmpBlockView>
    </Page>
  )
}

const styles = StyleSheet.create({ texts: { gap: 12, paddingHorizontal: 12 }, faint: { opacity: 0.72 } })
