import { StyleSheet, View } from 'react-native'

import { useLocale } from '@/i18n/useLocale'
import { UiButton } from '@/ui/controls/UiButton'
import { Page } from '@/ui/layout/Page'
import { UiText } from '@/ui/text/UiText'

import { CardItem } from './CardItem'
import { useApplyForCard } from '../parts/useApplyForCard'

export function CardZeroStateScreenBody() {
  const { t } = useLocale()
  const apply = useApplyForCard()

  return (
    <Page
      style={styles.page}
      action={
        <UiButton fullWidth onPress={apply}>
          card.zero-state-screen.button
        </UiButton>
      }
    >
      <CardItem />
      <View style={styles.texts}>
        <UiText
          tx="card.zero-state-screen.title"
          role="heading"
          size={20}
          font="medium"
          center
          style={styles.title}
        />
        {t('card.zero-state-screen.description').map((paragraph) => (
          <UiText key={paragraph} center>
            {paragraph}
          </UiText>
        ))}
      </View>
    </Page>
  )
}

const styles = StyleSheet.create({
  page: { paddingTop: 24, gap: 40 },
  texts: { gap: 8, paddingHorizontal: 12 },
  title: { lineHeight: 24, marginBottom: 8 },
})
