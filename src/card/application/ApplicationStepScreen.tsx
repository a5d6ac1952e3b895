import { Fragment, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { useAppDispatch } from '@/core/state'
import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { navigateToCardApplicationStep, navigateToCardCreate } from '@/shell/navigation'
import { UiCheckbox } from '@/ui/choices/UiCheckbox'
import { UiRadioIcon } from '@/ui/choices/UiRadioIcon'
import { UiButton } from '@/ui/controls/UiButton'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { FloatingTopBar } from '@/ui/layout/FloatingTopBar'
import { Page } from '@/ui/layout/Page'
import { ListSeparatorComponent } from '@/ui/lists/ListSeparatorComponent'
import { UiText } from '@/ui/text/UiText'
import { borderRadiusItems, flex1 } from '@/ui/theme/tokens'
import { useTheme } from '@/ui/theme/useTheme'

import { choose, questions, type Question } from './questions'
import { setApplicationDraft } from '../data/cardSlice'

interface ApplicationStepScreenProps {
  question: Question
  /** Labels translated already. */
  options: { key: string; label: string }[]
}

export function ApplicationStepScreen({ question, options }: ApplicationStepScreenProps) {
  const dispatch = useAppDispatch()
  const { colors } = useTheme()
  const [chosen, setChosen] = useState<string[]>([])

  function next() {
    dispatch(setApplicationDraft({ [question.answer]: chosen.join(',') }))
    if (question.step < questions.length) navigateToCardApplicationStep(question.step + 1)
    else navigateToCardCreate()
  }

  const answers = (
    <Page
      style={styles.page}
      action={
        <UiButton
          fullWidth
          disabled={chosen.length === 0}
          onPress={next}
          testID="card-application-button-next"
        >
          card.application.next
        </UiButton>
      }
    >
      <AmpBlockView block style={[borderRadiusItems.styles, { backgroundColor: colors.itemColor }]}>
        {options.map(({ key, label }, index) => {
          const selected = chosen.includes(key)
          return (
            <Fragment key={key}>
              {index > 0 && <ListSeparatorComponent color="inputsBorder" inset={12} />}
              <UiTouchable
                role={question.multiple ? 'checkbox' : 'radio'}
                aria-checked={selected}
                onPress={() => setChosen(choose(chosen, key, question))}
                style={styles.option}
                testID="card-application-option"
              >
                <UiText font="medium" style={flex1}>
                  {label}
                </UiText>
                <View aria-hidden>
                  {question.multiple ? (
                    <UiCheckbox value={selected} />
                  ) : (
                    <UiRadioIcon isSelected={selected} />
                  )}
                </View>
              </UiTouchable>
            </Fragment>
          )
        })}
      </AmpBlockView>
    </Page>
  )

  return (
    <FloatingTopBar over={answers}>
      <UiText tx={question.text} role="heading" size={16} font="medium" center style={styles.question} />
    </FloatingTopBar>
  )
}

const styles = StyleSheet.create({
  question: { paddingVertical: 16, paddingHorizontal: 24 },
  page: { paddingTop: 8 },
  option: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 16, paddingHorizontal: 12 },
})
