import type { ApplicationStatusOut, CardApplicationOut } from './cardRecords'

/** What a user without a card is shown. */
export type ApplicationView = 'offer' | 'pending' | 'actionRequired' | 'failed'

export function applicationView(application: CardApplicationOut | null): ApplicationView {
  switch (application?.status) {
    case 'IN_PROGRESS':
      return 'pending'
    case 'APPROVED':
      return application.card_result?.status === 'PENDING' ? 'pending' : 'offer'
    case 'ACTION_REQUIRED':
      return 'actionRequired'
    case 'FAILED':
      return 'failed'
    default:
      return 'offer'
  }
}

/** Where the wish for a first card leads. */
export type ApplyStep = 'restricted' | 'questionnaire' | 'status' | 'order'

export function applyStep(status: ApplicationStatusOut | null | undefined, verified: boolean): ApplyStep {
  switch (status) {
    case 'COUNTRY_NOT_ALLOWED':
      return 'restricted'
    case 'NEEDS_APPLICATION':
      return verified ? 'questionnaire' : 'order'
    case 'IN_PROGRESS':
    case 'ACTION_REQUIRED':
    case 'FAILED':
      return 'status'
    default:
      return 'order'
  }
}
