import { useEffect } from 'react'

import { useIsInFront } from '@/core/hooks/useIsInFront'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { initialize } from '@/session/authActions'
import { launchSumSub } from '@/session/launchSumSub'
import { navigateToCardApplication } from '@/shell/navigation'
import { UiButton } from '@/ui/controls/UiButton'
import { useActionRunner } from '@/ui/feedback/useActionRunner'
import { useError } from '@/ui/feedback/useError'

import { OrderForm } from './OrderForm'
import { fetchCards } from '../data/cardActions'
import { selectCardApplication, selectIsCardApplicationDraftComplete } from '../data/cardSelectors'
import { CardNotice } from '../parts/CardNotice'

export function CardOrderScreen() {
  const dispatch = useAppDispatch()
  const focused = useIsInFront()
  const verified = useAppSelector((state) => state.authStore.verificationStatus === 'verified')
  const application = useAppSelector(selectCardApplication)
  const answered = useAppSelector(selectIsCardApplicationDraftComplete)

  // The verification that has just been passed here changes what the service needs next.
  const outdated = verified && application?.status === 'NEEDS_VERIFICATION'
  const unknown = application === null
  useEffect(() => {
    if (unknown || outdated) void dispatch(fetchCards())
  }, [dispatch, unknown, outdated, verified])

  const needsAnswers = verified && application?.status === 'NEEDS_APPLICATION' && !answered
  useEffect(() => {
    if (needsAnswers && focused) navigateToCardApplication(true)
  }, [needsAnswers, focused])

  if (!verified) return <VerificationGate />
  return needsAnswers ? null : <OrderForm />
}

function VerificationGate() {
  const dispatch = useAppDispatch()
  const run = useActionRunner()
  const { errorAlert } = useError()

  const verify = () => launchSumSub(dispatch).then(() => run(initialize()), errorAlert)

  return (
    <CardNotice
      title="card.kyc-required.title"
      description="card.kyc-required.description"
      buttons={
        <UiButton fullWidth onPress={verify}>
          card.kyc-required.button
        </UiButton>
      }
    />
  )
}
