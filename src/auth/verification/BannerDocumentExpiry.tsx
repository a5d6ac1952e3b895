/*
 * Shows a warning card once the account is initialized and has a document expiry, and opens the
 * identity check from its button. The expiry picks the text, while the surface goes into the
 * analytics event and the test ids. A failed launch ends in an error alert, after which the button
 * can be pressed again.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { useAppDispatch } from '@/core/state'
import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { identityDocumentRenewalTap } from '@/integrations/analytics/taps'
import { launchSumSub } from '@/session/launchSumSub'
import { useAuth } from '@/session/useAuth'
import { UiButton } from '@/ui/controls/UiButton'
import { useError } from '@/ui/feedback/useError'
import { UiRow } from '@/ui/layout/UiRow'
import { UiText } from '@/ui/text/UiText'
import { useTheme } from '@/ui/theme/useTheme'

interface BannerDocumentExpiryProps {
  /**
   * Also the start of the test ids, as in `home-document-expiry-banner`.
   */
  surface: 'home' | 'profile'
  offsetTop?: number
  offsetLeft?: number
  offsetRight?: number
}

/** Asks for new identity documents when the old ones run out. */
export function BannerDocumentExpiry({ surface, ...offsets }: BannerDocumentExpiryProps) {
  const { colors } = useTheme()
  const dispatch = useAppDispatch()
  const { errorAlert } = useError()
  const { initialized, documentExpiry } = useAuth().store
  const [opening, setOpening] = useState(false)
  // Has to stay below the hooks: React needs the same hooks in the same order on each render.
  if (!initialized || !documentExpiry) return null

  async function renew() {
    setOpening(true)
    identityDocumentRenewalTap(surface)
    // The catch turns a failure into an alert, so that the next line still runs. Without it the
    // button would stay disabled and loading.
    await launchSumSub(dispatch).catch(errorAlert)
    setOpening(false)
  }

  return (
    <UiRow column {...offsets}>
      <AmpBlockView>
        <View
          style={[styles.card, { backgroundColor: colors.notificationBackgroundWarning }]}
          testID={`${surface}-document-expiry-banner`}
        >
          <View style={styles.words}>
            <UiText tx="banners.document-expiry.title" size={16} font="medium" color="notificationText" />
            <UiText tx={`banners.document-expiry.${documentExpiry}`} color="notificationText" />
          </View>
          <UiButton
            size="small"
            fullWidth
            loading={opening}
            disabled={opening}
            onPress={renew}
            testID={`${surface}-document-expiry-button`}
          >
            banners.document-expiry.button
          </UiButton>
        </View>
      </AmpBlockView>
    </UiRow>
  )
}

const styles = StyleSheet.create({
  card: { borderRadius: 8, padding: 16, gap: 12 },
  words: { gap: 4 },
})
