/*
 * Builds the endpoints that read and change the state of a world: its clock, terms, users, mail,
 * sessions, payments and prepared answers. A handler receives the world with the visit, has its
 * fields checked by open, changes that shared world and answers with the state as it then stands.
 * Patching a user differs from the other changes: changeUser puts a new object into world.users,
 * so a reference taken earlier is stale afterwards. A deposit goes through announceDeposit, then
 * confirm, then paymentView, so that the answer shows what the confirmations did.
 */
import { freshCode } from '../account/authenticator.ts'
import { families } from '../families.ts'
import { pages } from './pages.ts'
import { endSessions, openSession } from '../account/sessions.ts'
import { removeUser } from '../account/users.ts'
import {
  announceDeposit,
  defaultGate,
  gatesOf,
  isOpen,
  paymentView,
  setPaymentStatus,
} from '../finance/payments.ts'
import { type Endpoint, type Family, open, type Visit } from '../machinery/endpoints.ts'
import { amount, anything, asset, count, flag, oneOf, optional, record, text } from '../machinery/fields.ts'
import { isRecord, merge } from '../machinery/merge.ts'
import { Refusal } from '../machinery/refusal.ts'
import { Reply } from '../machinery/reply.ts'
import { settle } from '../machinery/settle.ts'
import { referralCode } from '../referrals/referralCode.ts'
import { newUser } from '../world/newUser.ts'
import type { User, World } from '../world/state.ts'
import { findUser, nextNumber, timeText } from '../world/state.ts'

/**
 * Turns a failed lookup into a refusal, so that callers can use the user without a check of their
 * own.
 */
function userNamed(world: World, name = ''): User {
  const user = findUser(world, name)
  if (!user) throw new Refusal('object_doesnt_exists', { message: `There is no user ${name}.` })
  return user
}

const now = ({ now }: World) => ({ now: timeText(now) })

/**
 * The advance is in seconds and the target time is a date text; when both are sent, the target
 * time wins. An advance of 90 adds 90000 milliseconds.
 */
const moveClock = open(
  { advance: optional(count), now: optional(text) },
  ({ world }, { advance = 0, now: to }) => {
    // An unreadable date gives NaN here. The negated comparison below refuses it as well, while a
    // plain "ahead <= -1000" would let it through.
    const ahead = to === undefined ? advance * 1000 : Date.parse(to) - world.now
    // The running second counts as now.
    if (!(ahead > -1000))
      throw new Refusal('field_validation_error', { field: 'now', message: 'A clock only moves forward.' })
    // With the clock at 12:00:05.400, a wish for 12:00:05 gives -400 and adds nothing, so the
    // offset does not shrink. The shift has to come before settle and the answer, which are about
    // the new time.
    world.ahead += Math.max(0, ahead)
    settle(world)
    return now(world)
  },
)

/**
 * Paths in the terms where a change may put null. "assets.ETH.price" and whatever lies below
 * "timing." match; "assets.ETH.decimals" does not.
 */
const nullableTerms =
  /^(assets\.[^.]+\.(price|change|collateral_ltv|supply|total_supply|gates\..+\.confirmations_\w+)|timing\..+)$/

/**
 * The same for a user, but compared as whole paths: "withdrawals.steps" may become null,
 * "withdrawals" itself may not.
 */
const nullableMembers = [
  'password',
  'document_expiry',
  'withdrawals.steps',
  'withdrawals.hold_until',
  'mobile_info',
  'card_application',
]

/** Whether a change sets the member "bank.sepa", or all of what it stands in. */
const touches = (change: unknown, member: string): boolean => {
  // Follows the path one name at a time. For "bank.sepa", { bank: { sepa: 1 } } gives true, and so
  // does { bank: 'x' }, because a value that is no record replaces everything below it. { bank: {
  // other: 1 } } gives false.
  const [name = '', ...rest] = member.split('.')
  if (!isRecord(change)) return true
  return name in change && (rest.length === 0 || touches(change[name], rest.join('.')))
}

/** Members that are set by hand stay as they are: nothing waits for them any more. */
function changeUser(world: World, user: User, change: unknown): User {
  // A wait left in place could later overwrite the value set by hand. The raw change is examined,
  // not the merged user, because only the change tells which members were sent.
  world.waits = world.waits.filter((wait) => wait.user !== user.id || !touches(change, wait.member))
  const merged = merge(user, change, (path) => nullableMembers.includes(path))
  const changed = { ...newUser(user.id, user.email, user.registered), ...merged }
  // The old object is found by identity, so the user passed in must be the very one that stands in
  // world.users. Otherwise the changed copy is returned but not stored.
  world.users = world.users.map((other) => (other === user ? changed : other))
  return changed
}

/**
 * Makes a user by copying an existing one under a new id and then applying the other members of
 * the input as a change.
 */
const addUser = open({ like: text }, ({ world, input }, { like }) => {
  const model = userNamed(world, like)
  const id = String(nextNumber(world, 'user'))
  // The id also stands within other ids, "p100101-8", but digits of an amount are none.
  const former = new RegExp(`(?<![\\d.])${model.id}(?![\\d.])`, 'g')
  // Going through JSON text reaches ids at every depth and also gives a deep copy, so the new user
  // shares no nested object with the model.
  const renumber = <T>(records: T): T => JSON.parse(JSON.stringify(records).replace(former, id))
  // The address and the push tokens belong to one user alone, so they are not taken over from the
  // model.
  const user = { ...renumber(model), email: `user${id}@example.com`, push_tokens: [] }
  // The copy must be in the list before changeUser runs, since that replaces an entry and does not
  // add one.
  world.users.push(user)
  // What is still pending for the model becomes pending for the copy too. This precedes
  // changeUser, which then drops the waits whose members the input sets by hand.
  world.waits.push(...renumber(world.waits.filter((wait) => wait.user === model.id)))
  // The name of the model is an instruction and no member of a user, so it is kept out of the
  // merge.
  const { like: _, ...change } = isRecord(input) ? input : {}
  // The code is made from the address the user will end up with. It is set before the merge, so a
  // referral code in the input still replaces it.
  user.referral.code = referralCode(id, typeof change.email === 'string' ? change.email : user.email)
  return changeUser(world, user, change)
})

/**
 * The filter yields a new array, so reversing it leaves the order of world.mail as it was. A
 * filter that was not sent lets everything through.
 */
const mail = open({ to: optional(text), kind: optional(text) }, ({ world }, { to, kind }) => ({
  mail: world.mail
    .filter((one) => (!to || one.to.toLowerCase() === to.toLowerCase()) && (!kind || one.kind === kind))
    .reverse(),
}))

/**
 * The path matches as a part of the entry's path, and "after" is exclusive: 7 gives the entries
 * from number 8 on. Entries carry the user's address, so a name is first resolved to one; if no
 * such user exists, the text itself is compared.
 */
const requests = open(
  { path: optional(text), method: optional(text), user: optional(text), after: optional(text) },
  ({ world }, { path = '', method, user, after = '0' }) => ({
    requests: world.requests.filter(
      (entry) =>
        entry.path.includes(path) &&
        entry.number > Number(after) &&
        (!method || entry.method === method.toUpperCase()) &&
        (!user || entry.user === (findUser(world, user)?.email ?? user)),
    ),
  }),
)

const queueAnswer = open(
  {
    path: text,
    method: optional(text),
    user: optional(text),
    match: optional(record({})),
    times: optional(count),
    delay: optional(count),
    drop: optional(flag),
    status: optional(count),
    body: anything,
    headers: optional(record({})),
    act: optional(flag),
    merge: anything,
  },
  ({ world, input }) => {
    const defaults = { path: '', times: 1, delay: 0, drop: false, headers: {}, act: false }
    // The raw input is merged, not the checked values, and null is accepted at any path. { path:
    // 'login', status: 500 } is stored with times 1 and delay 0, while a body that was not sent
    // stays absent.
    world.answers.push(merge(defaults, input, () => true))
    return { answers: world.answers }
  },
)

/**
 * Stands apart from open because adding and removing sessions answer with the same list. The copy
 * is reversed, not the stored array; a session whose user is gone shows no address.
 */
const sessions = ({ world }: Visit) => ({
  sessions: world.sessions.toReversed().map(({ id, user, stage, lastSeen }) => ({
    id,
    user: world.users.find((one) => one.id === user)?.email,
    stage,
    last_seen: Math.floor(lastSeen / 1000),
  })),
})

const addSession = open(
  {
    user: text,
    id: optional(text),
    stage: optional(oneOf('activation', 'login-tfa', 'reset-tfa', 'reset-open', 'signed-in')),
  },
  (visit, { user, id, stage = 'signed-in' }) => {
    // Without an id the options are empty, so openSession is not handed an undefined one.
    openSession(visit.world, userNamed(visit.world, user), stage, id ? { id } : {})
    return sessions(visit)
  },
)

const removeSessions = open({ user: optional(text), id: optional(text) }, (visit, { user, id }) => {
  // A name that belongs to nobody is refused here. If it became undefined instead, the filter
  // below would match the sessions of all users.
  const owner = user === undefined ? undefined : userNamed(visit.world, user).id
  // Both conditions must hold where both are sent. With neither, all sessions end.
  endSessions(visit.world, (one) => (!owner || one.user === owner) && (!id || one.id === id))
  return sessions(visit)
})

const addPayment = open(
  { user: text, currency: asset, amount, gate: optional(text), confirmation: optional(count) },
  ({ world, origin }, { user: name, currency, amount, gate: gateName, confirmation = 0 }) => {
    const user = userNamed(world, name)
    // A gate that was named must exist for this currency; there is no falling back to the default
    // one.
    const gate = gateName
      ? gatesOf(world.terms, currency).find((one) => one.name === gateName)
      : defaultGate(world.terms, currency)
    if (!gate) throw new Refusal('invalid_gate')
    const payment = announceDeposit(world, user, currency, amount, gate)
    // Runs before the view is built, because enough confirmations complete the deposit at once.
    // The default of 0 completes nothing, as confirm ignores a target of 0.
    confirm(world, user, payment.public_id, confirmation)
    return paymentView(world.terms, user, payment, origin)
  },
)

/** Counts the confirmations seen; with the last one the deposit has arrived. */
function confirm(world: World, user: User, id: string, confirmation: number) {
  // Payments that carry no confirmation count are left untouched. With a target of 3, counts of 1
  // and 2 are merely stored, and 3 completes the payment. If the gate or its target is unknown,
  // the count is stored and the status stays.
  const payment = user.payments.find(({ public_id }) => public_id === id)
  if (payment?.details.confirmation === undefined) return
  const gate = world.terms.assets[payment.currency.toUpperCase()]?.gates[payment.gate]
  const target = gate?.deposit.confirmations_target
  payment.details.confirmation = confirmation
  if (target && confirmation >= target) setPaymentStatus(world, user, payment, 'completed')
}

const changePayment = open(
  {
    status: optional(oneOf('new', 'pending', 'processing', 'completed', 'failed', 'cancelled', 'declined')),
    confirmation: optional(count),
  },
  ({ world, path, origin }, { status, confirmation }) => {
    // The path holds a payment id but no owner, so the users are searched one after another until
    // one has it.
    for (const user of world.users) {
      const payment = user.payments.find(({ public_id }) => public_id === path.id)
      if (!payment) continue
      if (!isOpen(payment))
        throw new Refusal('bad_request', { message: `The payment is ${payment.status} already.` })
      // Confirmations go first and may complete the payment. Therefore isOpen is asked again
      // before the status is set: with a target of 3, sending 3 together with "failed" leaves it
      // completed.
      if (confirmation !== undefined) confirm(world, user, payment.public_id, confirmation)
      if (status && isOpen(payment)) setPaymentStatus(world, user, payment, status)
      return paymentView(world.terms, user, payment, origin)
    }
    throw new Refusal('object_doesnt_exists')
  },
)

const decide = open(
  { user: text, subject: text, id: optional(text), approve: flag },
  ({ world }, { user: name, subject, id, approve }) => {
    const user = userNamed(world, name)
    // The first family in the list that knows the subject decides, so a subject used by two
    // families would reach just the earlier one.
    const decision = families.map((family) => family.decide?.[subject]).find((one) => one)
    if (!decision) throw new Refusal('field_validation_error', { field: 'subject' })
    // A decision reports with its result whether there was something to decide; a false one
    // becomes the refusal.
    if (!decision(world, user, approve, id))
      throw new Refusal('object_doesnt_exists', { message: 'Nothing waits for this decision.' })
    return user
  },
)

/** An endpoint that empties something and gives what is left: nothing. */
const clear = (empty: (world: World) => void, answer: object): Endpoint =>
  open({}, ({ world }) => {
    empty(world)
    return answer
  })

/** Works a world from outside: for tests and for trying the app by hand. */
export const control = (reset: () => World): Family => ({
  base: '/sandbox',
  wrapped: false,
  endpoints: {
    ...pages,
    'GET enter': open({ world: text, to: optional(text) }, (_, { world, to = '/' }) => {
      // The name goes into the cookie header as it is, so a semicolon or a space in it would break
      // the header.
      if (!/^[\w-]{1,40}$/.test(world)) throw new Refusal('field_validation_error', { field: 'world' })
      // Never leads to another site.
      const url = URL.parse(to, 'http://here')
      if (url?.host !== 'here') throw new Refusal('field_validation_error', { field: 'to' })
      const headers = {
        Location: url.href.slice(url.origin.length),
        'Set-Cookie': `world=${world}; Path=/; SameSite=Lax`,
      }
      return new Reply('', { status: 302, type: 'text/plain', headers })
    }),
    'POST reset': open({}, () => now(reset())),
    'GET clock': open({}, ({ world }) => now(world)),
    'POST clock': moveClock,
    'GET world': open({}, ({ world }) => world.terms),
    'PATCH world': open({}, ({ world, input }) => {
      // The merged terms replace the former object, so code must read world.terms afresh and not
      // hold on to it.
      world.terms = merge(world.terms, input, (path) => nullableTerms.test(path))
      return world.terms
    }),
    'GET users': open({}, ({ world }) => ({
      users: world.users.map(({ id, email, name }) => ({ id, email, name })),
    })),
    'POST users': addUser,
    'GET users/{user}': open({}, ({ world, path }) => userNamed(world, path.user)),
    'PATCH users/{user}': open({}, ({ world, path, input }) =>
      changeUser(world, userNamed(world, path.user), input),
    ),
    'DELETE users/{user}': open({}, ({ world, path }) => removeUser(world, userNamed(world, path.user))),
    'GET users/{user}/totp': open({}, ({ world, path }) => freshCode(world, userNamed(world, path.user))),
    'GET mail': mail,
    'DELETE mail': clear((world) => (world.mail = []), { mail: [] }),
    'GET requests': requests,
    'DELETE requests': clear((world) => (world.requests = []), { requests: [] }),
    'GET answers': open({}, ({ world }) => ({ answers: world.answers })),
    'POST answers': queueAnswer,
    'DELETE answers': clear((world) => (world.answers = []), { answers: [] }),
    'GET maintenance': open({}, ({ world }) => world.maintenance),
    'PUT maintenance': open(
      { message: anything, status: optional(count) },
      ({ world }, { message, status = 503 }) => {
        // Replaces the whole entry: leaving out the status brings back 503 and does not keep the
        // former one.
        world.maintenance = { message, status }
        return world.maintenance
      },
    ),
    'DELETE maintenance': clear((world) => (world.maintenance = null), {}),
    'GET sessions': open({}, sessions),
    'POST sessions': addSession,
    'DELETE sessions': removeSessions,
    'POST payments': addPayment,
    'PATCH payments/{id}': changePayment,
    'POST decisions': decide,
  },
})
