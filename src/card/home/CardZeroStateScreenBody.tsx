import { StyleSheet, View } from 'react-native'

import { useLocale } from '@/i18n/useLocale'
import { UiButton } from '@/ui/controls/UiButton'
import { UiText } from '@/ui/text/UiText'

import { CardItem } from './CardItem'
import { CardPage } from '../parts/CardPage'
import { useApplyForCard } from '../parts/useApplyForCard'

export function CardZeroStateScreenBody() {
  const { t } = useLocale()
  const apply = useApplyForCard()

  return (
    <CardPage
      style={styles.page}
      buttons={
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
    </CardPage>
  )
}

const styles = StyleSheet.create({
  page: { paddingTop: 24, gap: 40 },
  texts: { gap: 8, paddingHorizontal: 12 },
  title: { lineHeight: 24, marginBottom: 8 },
})
