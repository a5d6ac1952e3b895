/*
 * Chooses what a user without a card sees, from the state of their application. The view is
 * derived by applicationView: an offer to get a card, a waiting screen, a request to finish the
 * application in the browser, or a notice of failure with a way to support. The offer also depends
 * on the store, which knows whether a list of cards has arrived.
 */
import { openBrowserAsync } from '@/core/links/openBrowserAsync'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { UiButton } from '@/ui/controls/UiButton'
import { useError } from '@/ui/feedback/useError'

import { ApplicationPendingBody } from './ApplicationPendingBody'
import { CardZeroStateScreenBody } from './CardZeroStateScreenBody'
import { applicationView } from '../data/applicationCourse'
import { fetchCards } from '../data/cardActions'
import type { CardApplicationOut } from '../data/cardRecords'
import { AwaitingCards } from '../parts/AwaitingCards'
import { CardNotice } from '../parts/CardNotice'
import { ContactSupportButton } from '../parts/ContactSupportButton'

interface ApplicationBodyProps {
  application: CardApplicationOut | null
  manualReview: boolean
}

/** Tells a user without a card where they stand. */
export function ApplicationBody({ application, manualReview }: ApplicationBodyProps) {
  // Read before the switch, since a hook may not be called in one branch alone.
  const hasArrived = useAppSelector((state) => state.cardStore.hasArrived)
  switch (applicationView(application)) {
    case 'offer':
      // Whose cards could not be read may have one already.
      return hasArrived ? <CardZeroStateScreenBody /> : <AwaitingCards />
    case 'pending':
      return <ApplicationPendingBody manualReview={manualReview} />
    case 'actionRequired':
      return <ActionRequired link={application?.application_completion_link} />
    case 'failed':
      return (
        <CardNotice
          title="card.application.failed.title"
          description="card.application.failed.description"
          buttons={<ContactSupportButton>card.application.failed.button</ContactSupportButton>}
        />
      )
  }
}

/**
 * Sends the user to the page where the application is completed. The link is optional, and without
 * one the button does nothing.
 */
function ActionRequired({ link }: { link: string | undefined }) {
  const dispatch = useAppDispatch()
  const { errorAlert } = useError()

  async function complete() {
    if (!link) return
    // The cards are asked for again once the browser call resolves, as the application may have
    // moved on. The error handler is the second argument of then, so it deals with a browser that
    // fails to open and not with the reload, which is not awaited.
    await openBrowserAsync(link).then(() => void dispatch(fetchCards()), errorAlert)
  }

  return (
    <CardNotice
      title="card.application.action-required.title"
      description="card.application.action-required.description"
      buttons={
        <>
          <ContactSupportButton type="secondary">
            card.application.action-required.contact-support-button
          </ContactSupportButton>
          <UiButton fullWidth onPress={complete}>
            card.application.action-required.button
          </UiButton>
        </>
      }
    />
  )
}
