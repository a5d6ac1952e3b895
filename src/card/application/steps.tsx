import { useEffect, useEffectEvent } from 'react'

import { useMaintenanceEnd } from '@/core/api/useMaintenanceEnd'
import { useIsInFront } from '@/core/hooks/useIsInFront'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { useLocale } from '@/i18n/useLocale'
import { navigateToCard, navigateToCardApplication, navigateToCardCreate } from '@/shell/navigation'
import { ScreenHeader } from '@/shell/stack/ScreenHeader'

import { ApplicationStepScreen } from './ApplicationStepScreen'
import { hasEarlierAnswers, questions, type Question } from './questions'
import { UiStepCounter } from './UiStepCounter'
import { applicationView } from '../data/applicationCourse'
import { fetchCards } from '../data/cardActions'
import {
  selectCardApplication,
  selectCardApplicationDraft,
  selectIsCardApplicationDraftComplete,
} from '../data/cardSelectors'
import { AwaitingCards } from '../parts/AwaitingCards'

// Only the step in front leads elsewhere: a submission empties the answers under all of them.

export function Step1() {
  const dispatch = useAppDispatch()
  const focused = useIsInFront()
  const application = useAppSelector(selectCardApplication)
  const complete = useAppSelector(selectIsCardApplicationDraftComplete)
  const [question] = questions

  const loadOccupations = useEffectEvent(() => {
    if (!application) void dispatch(fetchCards())
  })
  useEffect(() => loadOccupations(), [])
  useMaintenanceEnd(() => dispatch(fetchCards()))
  useEffect(() => {
    if (focused && complete) navigateToCardCreate(true)
  }, [focused, complete])

  const options = application?.occupations.map(({ code, description }) => ({ key: code, label: description }))
  return (
    <>
      <StepHeader step={question.step} />
      {options && !complete ? (
        <ApplicationStepScreen question={question} options={options} />
      ) : (
        !complete && <AwaitingCards />
      )}
    </>
  )
}

export const Step2 = () => <LaterStep question={questions[1]} />
export const Step3 = () => <LaterStep question={questions[2]} />
export const Step4 = () => <LaterStep question={questions[3]} />

function LaterStep({ question }: { question: Question }) {
  const { t } = useLocale()
  const focused = useIsInFront()
  const due = hasEarlierAnswers(useAppSelector(selectCardApplicationDraft), question)
  // The user may have come back here while the application was on its way.
  const submitted = applicationView(useAppSelector(selectCardApplication)) !== 'offer'

  useEffect(() => {
    if (!focused || due) return
    if (submitted) navigateToCard({ dismiss: true })
    else navigateToCardApplication(true)
  }, [focused, due, submitted])

  const options = question.options?.map(({ key, label }) => ({ key, label: t(label) })) ?? []
  return (
    <>
      <StepHeader step={question.step} />
      {due && <ApplicationStepScreen question={question} options={options} />}
    </>
  )
}

function StepHeader({ step }: { step: number }) {
  const counter = <UiStepCounter currentStep={step} totalSteps={questions.length} />
  return <ScreenHeader title="card.application.title" rightContainer={counter} />
}
