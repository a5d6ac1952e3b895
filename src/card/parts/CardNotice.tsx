import type { ReactNode } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'

import type { MessageKey } from '@/i18n/i18n'
import { Page } from '@/ui/layout/Page'
import { UiText } from '@/ui/text/UiText'
import NeedsAttention from '@assets/illustrations/account-needs-attention.svg'

/** How far below the header a notice begins; a low window has no room for all of it. */
export function useNoticeOffset(): number {
  return useWindowDimensions().height < 760 ? 48 : 160
}

interface CardNoticeProps {
  title: MessageKey
  description: MessageKey
  buttons: ReactNode
}

/** A page that says what stands between the user and a card. */
export function CardNotice({ title, description, buttons }: CardNoticeProps) {
  const paddingTop = useNoticeOffset()
  return (
    <Page action={buttons} style={[styles.notice, { paddingTop }]}>
      <NeedsAttention width={216} height={120} aria-hidden />
      <View style={styles.texts}>
        <UiText tx={title} role="heading" size={20} font="medium" center style={styles.title} />
        <UiText tx={description} center />
      </View>
    </Page>
  )
}

const styles = StyleSheet.create({
  notice: { alignItems: 'center' },
  texts: { alignSelf: 'stretch', gap: 16, paddingHorizontal: 12 },
  title: { lineHeight: 24, opacity: 0.8 },
})
