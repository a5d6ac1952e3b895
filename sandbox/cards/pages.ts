/*
 * Serves two pages, one with a card's details and one with the state of an application.
 * cardPageUrl stores the card under a random token, and the card page finds it by that token
 * alone. The application page takes its user from the address; its button posts that name back and
 * shows the status from the answer.
 */
import { randomBytes } from 'node:crypto'

import { startReview } from './applications.ts'
import type { Card } from './records.ts'
import { open, type Endpoint, type Visit } from '../machinery/endpoints.ts'
import { text } from '../machinery/fields.ts'
import { Refusal } from '../machinery/refusal.ts'
import { escapeHtml, page } from '../machinery/reply.ts'
import { findUser, type User, type World } from '../world/state.ts'

/**
 * Kept per world, so a token means nothing in another one, and the map can be collected together
 * with its world.
 */
const shownCards = new WeakMap<World, Map<string, Card>>()

/** The address at which the issuer shows a card. */
export function cardPageUrl({ world, origin }: Visit, card: Card): string {
  const token = randomBytes(16).toString('hex')
  shownCards.set(world, (shownCards.get(world) ?? new Map<string, Card>()).set(token, card))
  return `${origin}/sandbox/pages/card?token=${token}`
}

const cardPage = open({ token: text }, ({ world }, { token }) => {
  const card = shownCards.get(world)?.get(token)
  if (!card) throw new Refusal('object_doesnt_exists')
  const facts = { 'Card number': card.pan, 'Expiry date': card.expiry_at, 'Security code': card.cvc }
  const list = Object.entries(facts).map(([name, fact]) => `<dt>${name}</dt><dd>${escapeHtml(fact)}</dd>`)
  return page('Your card', `<dl>${list.join('')}</dl>`)
})

function applicant(world: World, name: string): User {
  const user = findUser(world, name)
  // A user whose application is null, as cara's is, gets the same refusal as an unknown name.
  if (!user?.card_application) throw new Refusal('object_doesnt_exists')
  return user
}

const applicationPage = open({ user: text }, ({ world }, { user }) => {
  const { name, card_application } = applicant(world, user)
  return page(
    'Card application',
    `<p>The application of ${escapeHtml(name)} is <b id="state">${escapeHtml(card_application?.status ?? '')}</b>.</p>
<button>Complete</button>
<script>
document.querySelector('button').addEventListener('click', async () => {
  const user = new URLSearchParams(location.search).get('user')
  const answer = await fetch('', { method: 'POST', body: JSON.stringify({ user }) })
  document.getElementById('state').textContent = (await answer.json()).status
})
</script>`,
  )
})

const completeApplication = open({ user: text }, ({ world }, { user: name }) => {
  const user = applicant(world, name)
  // A second press starts no second review: the status is no longer ACTION_REQUIRED by then and is
  // merely reported.
  if (user.card_application?.status === 'ACTION_REQUIRED') startReview(world, user)
  return { status: user.card_application?.status }
})

/** The issuer's own pages. */
export const cardPages: Record<string, Endpoint> = {
  'GET pages/card': cardPage,
  'GET pages/card-application': applicationPage,
  'POST pages/card-application': completeApplication,
}
