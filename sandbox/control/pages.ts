/*
 * Answers the requests of a browser outside the app: the identity check, the view of a payment's
 * transaction, the card pages and the pictures of assets. The identity page and its answer work as
 * a pair: the script in the page posts the chosen button to the page's own address, and that
 * handler changes the user and returns the new state for display.
 */
import { picture } from './pictures.ts'
import { admitToCards } from '../cards/applications.ts'
import { cardPages } from '../cards/pages.ts'
import { paymentView } from '../finance/payments.ts'
import { type Endpoint, open } from '../machinery/endpoints.ts'
import { oneOf, text } from '../machinery/fields.ts'
import { Refusal } from '../machinery/refusal.ts'
import { escapeHtml, page, Reply } from '../machinery/reply.ts'
import type { User, World } from '../world/state.ts'

/**
 * The token leads to a user id and the id to the user. An unknown token and one whose user has
 * been removed end in the same refusal.
 */
function checkedUser(world: World, token: string): User {
  const user = world.users.find(({ id }) => id === world.identityTokens.get(token))
  if (!user) throw new Refusal('object_doesnt_exists')
  return user
}

/**
 * The values of the buttons must stay among the answers that identityAnswer accepts. The script
 * takes the token from the address of the page, so that has to keep its query.
 */
const identityPage = open({ access_token: text }, ({ world }, { access_token }) => {
  const { name, verification } = checkedUser(world, access_token)
  return page(
    'Identity check',
    `<p>${escapeHtml(name)} is <b id="state">${escapeHtml(verification)}</b>.</p>
<button value="approved">Approve</button><button value="rejected">Reject</button><button value="pending">Leave pending</button>
<script>
document.querySelectorAll('button').forEach((button) => button.addEventListener('click', async () => {
  const access_token = new URLSearchParams(location.search).get('access_token')
  const answer = await fetch('', { method: 'POST', body: JSON.stringify({ access_token, answer: button.value }) })
  document.getElementById('state').textContent = (await answer.json()).verification
}))
</script>`,
  )
})

const identityAnswer = open(
  { access_token: text, answer: oneOf('approved', 'rejected', 'pending') },
  ({ world }, { access_token, answer }) => {
    const user = checkedUser(world, access_token)
    // Approval is stored under another word, "verified"; "rejected" and "pending" are stored as
    // sent.
    user.verification = answer === 'approved' ? 'verified' : answer
    if (answer === 'approved') {
      user.document_expiry = null
      admitToCards(user)
    }
    return { verification: user.verification }
  },
)

/** The block explorer's page of one payment. */
const transactionPage = open({ id: text }, ({ world, origin }, { id }) => {
  // The address names a payment but no owner, so all users are searched.
  for (const user of world.users) {
    const payment = user.payments.find(({ public_id }) => public_id === id)
    if (!payment) continue
    const { details, amount, currency, status, created_at, network } = paymentView(
      world.terms,
      user,
      payment,
      origin,
    )
    const facts = {
      Transaction: details.txid,
      Amount: `${amount} ${currency.toUpperCase()}`,
      To: details.address,
      Network: network?.display_full_name,
      Status: status,
      Time: created_at,
    }
    // Facts the payment lacks, such as a transaction id, appear as a dash. The order of the
    // members above is the order of the rows.
    const list = Object.entries(facts).map(
      ([name, fact]) => `<dt>${name}</dt><dd>${escapeHtml(fact ?? '–')}</dd>`,
    )
    return page('Transaction', `<dl>${list.join('')}</dl>`)
  }
  throw new Refusal('object_doesnt_exists')
})

/** What the app or its stand-ins open in a browser. */
export const pages: Record<string, Endpoint> = {
  'GET pages/identity': identityPage,
  'POST pages/identity': identityAnswer,
  ...cardPages,
  'GET pages/transaction': transactionPage,
  'GET pictures/{code}.png': open(
    {},
    ({ path }) => new Reply(picture(path.code ?? ''), { type: 'image/png' }),
  ),
}
