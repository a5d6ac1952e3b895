import { useAppSelector } from '@/core/state'
import { useLocale } from '@/i18n/useLocale'
import { navigateToCard, navigateToCardApplication, navigateToCardCreate } from '@/shell/navigation'
import { useCustomAlert } from '@/ui/alerts/useCustomAlert'

import { applyStep, type ApplyStep } from '../data/applicationCourse'
import { selectCardApplication } from '../data/cardSelectors'

/** What a press on the offer of a card does. */
export function useApplyForCard(): () => void {
  const { t } = useLocale()
  const { alert } = useCustomAlert()
  const application = useAppSelector(selectCardApplication)
  const hasArrived = useAppSelector((state) => state.cardStore.hasArrived)
  const verified = useAppSelector((state) => state.authStore.verificationStatus === 'verified')

  const steps: Record<ApplyStep, () => void> = {
    restricted: () => alert(t('api-errors.action_restricted'), undefined, [{ text: t('alert.ok') }]),
    questionnaire: () => navigateToCardApplication(),
    status: () => navigateToCard(),
    order: () => navigateToCardCreate(),
  }
  // Whose cards could not be read may have one already: their page reads them first.
  return hasArrived ? steps[applyStep(application?.status, verified)] : steps.status
}
