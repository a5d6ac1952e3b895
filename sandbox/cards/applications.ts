/*
 * Leads a card application from admission through review to an issued card. The state sits on the
 * user, and one wait per user drives it on: the end of the review approves the application and
 * opens the wait for issuing, whose end charges for and issues the card. A decision from outside
 * cuts this short by dropping the wait and going straight to the result. The card intent travels
 * along inside the application, as issuing needs it at the very end.
 */
import { canPay, demandFee, issueCard, walletOf } from './issuing.ts'
import type { Application, CardIntent } from './records.ts'
import { verified } from '../machinery/endpoints.ts'
import { listOf, oneOf, record, text } from '../machinery/fields.ts'
import { once } from '../machinery/operations.ts'
import { Refusal } from '../machinery/refusal.ts'
import { sendMail } from '../world/mail.ts'
import type { User, Wait, World } from '../world/state.ts'

const MEMBER = 'card_application'

const occupations = [
  { code: '15-1252', description: 'Software developer' },
  { code: '25-2021', description: 'Teacher' },
  { code: '29-1141', description: 'Nurse' },
  { code: '41-2031', description: 'Sales assistant' },
  { code: '00-0000', description: 'Other' },
]
const salaries = ['up-to-12k', '12k-to-22k', '24k-to-60k', '60k-to-120k', 'more-than-120k']
const purposes = ['everyday-spending', 'online-shopping', 'travel-expenses', 'investment', 'other']
const volumes = ['up-to-1k', '1k-to-3k', '3k-to-7500', '7500-to-15k', 'more-than-15k']

/** For an application that was set by hand. */
const usualIntent: CardIntent = { name: 'Virtual Card', wallet: 'USDC' }

export const intentFields = { type: oneOf('VIRTUAL'), name: text, wallet_assets: listOf(text) }

/** Whoever has passed the identity check may apply. */
export function admitToCards(user: User): void {
  // Touches just a missing application or one held up by verification, so a further call does not
  // throw back an application that has moved on.
  if (user.card_application === null || user.card_application.status === 'NEEDS_VERIFICATION')
    user.card_application = { status: 'NEEDS_APPLICATION', substatus: 'NOT_STARTED' }
}

/** It follows a verification that was set by hand, too. */
export function applicationOf(user: User): Application | null {
  // Reading can therefore change the user: a verified one moves from NEEDS_VERIFICATION to
  // NEEDS_APPLICATION here. A null application stays null.
  if (user.card_application && user.verification === 'verified') admitToCards(user)
  return user.card_application
}

export function applicationView(user: User, origin: string) {
  const application = applicationOf(user)
  if (!application) return null
  // The intent is for internal use and is taken out of the view. The rest is spread last below, so
  // occupations set on the application replace the default list.
  const { card_intent: _, ...shown } = application
  const link = `${origin}/sandbox/pages/card-application?user=${user.id}`
  return {
    occupations,
    ...(shown.status === 'ACTION_REQUIRED' && { application_completion_link: link }),
    ...shown,
  }
}

function stopWaiting(world: World, user: User): void {
  // Drops the card waits of this user and keeps the user's others, such as the one for bank
  // registration.
  world.waits = world.waits.filter((wait) => wait.user !== user.id || wait.member !== MEMBER)
}

function waitFor(world: World, user: User, step: 'card_review' | 'card_issue'): void {
  // The old step has to go first, or two waits could move the same application on.
  stopWaiting(world, user)
  world.waits.push({ user: user.id, member: MEMBER, id: step, since: world.now, lasts: step })
}

/**
 * Without a new intent the earlier one is kept. It may be undefined, in which case issuing falls
 * back on usualIntent.
 */
export function startReview(
  world: World,
  user: User,
  card_intent = user.card_application?.card_intent,
): void {
  user.card_application = { status: 'IN_PROGRESS', substatus: 'PENDING', card_intent }
  waitFor(world, user, 'card_review')
}

function approve(user: User, status: 'PENDING' | 'COMPLETED' | 'FAILED'): void {
  // The application is replaced as a whole, so the intent has to be carried over by hand for the
  // later issue step.
  const { card_intent } = user.card_application ?? {}
  user.card_application = { status: 'APPROVED', substatus: 'APPROVED', card_result: { status }, card_intent }
}

function issue(world: World, user: User): void {
  const intent = user.card_application?.card_intent ?? usualIntent
  const { price } = world.terms.cards
  // The balance may have changed during the waits, so it is tested again here. If it is too low,
  // the application stays approved, but its card result is FAILED and no mail goes out.
  if (!canPay(user, intent.wallet, price)) return approve(user, 'FAILED')
  issueCard(world, user, intent, price)
  approve(user, 'COMPLETED')
  sendMail(world, user.email, 'card')
}

/**
 * Called when a card wait ends, with the step in its id: card_issue issues the card, and the
 * review leads to a pending card and the next wait.
 */
export function moveOn(world: World, user: User, { id: step }: Wait): void {
  if (step === 'card_issue') return issue(world, user)
  approve(user, 'PENDING')
  waitFor(world, user, 'card_issue')
}

export function decideApplication(world: World, user: User, approved: boolean): boolean {
  const { status, card_result } = user.card_application ?? {}
  // A decision is possible during the review, while action is required, or after approval as long
  // as the card is pending. Otherwise false says that nothing was changed.
  if (status !== 'IN_PROGRESS' && status !== 'ACTION_REQUIRED' && card_result?.status !== 'PENDING')
    return false
  // Without this the wait would still run out later, and a denied application would be approved by
  // moveOn.
  stopWaiting(world, user)
  // Approval skips the pending step and issues the card at once.
  if (approved) issue(world, user)
  else user.card_application = { status: 'FAILED', substatus: 'DENIED' }
  return true
}

export const createApplication = verified(
  {
    operation_id: text,
    occupation: text,
    annual_salary: text,
    account_purpose: text,
    expected_monthly_volume: text,
    card_intent: record(intentFields),
  },
  (call, { operation_id, card_intent, ...answers }) =>
    once(call, 'card-application', operation_id, () => {
      const { world, user, origin } = call
      // Reads through applicationOf, so a user whose verification was set by hand is admitted
      // before the status is tested.
      const application = applicationOf(user)
      if (application?.status !== 'NEEDS_APPLICATION')
        throw new Refusal('bad_request', { message: 'No application is needed now.' })
      // The purposes come as one text with commas: investment,other passes, but a space after the
      // comma or an empty text does not. Occupations set on the application take the place of the
      // usual ones.
      const known =
        (application.occupations ?? occupations).some(({ code }) => code === answers.occupation) &&
        salaries.includes(answers.annual_salary) &&
        answers.account_purpose.split(',').every((purpose) => purposes.includes(purpose)) &&
        volumes.includes(answers.expected_monthly_volume)
      if (!known) throw new Refusal('bad_request', { message: 'One of the answers is unknown.' })

      const wallet = walletOf(card_intent.wallet_assets)
      // Stands before startReview, so that a refusal here leaves the application open for another
      // attempt.
      demandFee(user, wallet, world.terms.cards.price)
      startReview(world, user, { name: card_intent.name, wallet })
      return { application: applicationView(user, origin) }
    }),
)
