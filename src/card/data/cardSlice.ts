/*
 * Holds what the app knows about the user's cards: the list and the selection, records by card,
 * previews, the draft of the questionnaire, and the progress of each kind of request. Thunks do
 * the fetching; their pending, fulfilled and rejected actions arrive here. A case reducer stores
 * the payload first, then the matchers at the end update loading and errors. Requests can overlap,
 * so the list, the details and the two previews check that an answer is still current before they
 * store it.
 */
import { createSlice, isAsyncThunkAction, isFulfilled, type PayloadAction } from '@reduxjs/toolkit'

import { isRefusal } from '@/core/api/isRefusal'
import {
  ask,
  idleRequests,
  isNews,
  trackRequest,
  type Asked,
  type AwaitedAnswers,
  type RequestStates,
} from '@/core/requestStates'
import { activateAccount, login, loginSocial, loginTFA } from '@/session/authActions'

import {
  createApplication,
  createCard,
  fetchCardDetails,
  fetchCardPreview,
  fetchCards,
  fetchCardTransactions,
  fetchReissuePreview,
  fetchSpendLimit,
  fetchTransactionDetails,
  freezeCard,
  reissueCard,
  setPin,
  terminateCard,
  unfreezeCard,
  updateSpendLimit,
  updateWallet,
} from './cardActions'
import type { ApplicationAnswers } from './CardAPI'
import type {
  CardApplicationOut,
  CardDetailsOut,
  CardOut,
  CardPreviewOut,
  CardTransactionDetailsOut,
  CardTransactionOut,
  ReissuePreviewOut,
  SpendLimitOut,
} from './cardRecords'

/** The answers of the questionnaire; null until given. */
export type CardApplicationDraft = Record<keyof ApplicationAnswers, string | null>

/** A reveal is not among them: it leaves no trace here. */
const requestKinds = [
  'cards',
  'cardDetails',
  'transactions',
  'transactionDetails',
  'createCard',
  'createApplication',
  'cardPreview',
  'freezeCard',
  'unfreezeCard',
  'terminateCard',
  'spendLimit',
  'updateSpendLimit',
  'updateWallet',
  'setPin',
  'reissuePreview',
  'reissueCard',
] as const

/**
 * Derived from the list above, so a name added there also needs its thunk in the map below before
 * the code compiles.
 */
type RequestKind = (typeof requestKinds)[number]

/**
 * Ties each kind to the thunk whose actions drive its loading flag and its error.
 */
const requests = {
  cards: fetchCards,
  cardDetails: fetchCardDetails,
  transactions: fetchCardTransactions,
  transactionDetails: fetchTransactionDetails,
  createCard,
  createApplication,
  cardPreview: fetchCardPreview,
  freezeCard,
  unfreezeCard,
  terminateCard,
  spendLimit: fetchSpendLimit,
  updateSpendLimit,
  updateWallet,
  setPin,
  reissuePreview: fetchReissuePreview,
  reissueCard,
}

/**
 * Partial makes a lookup possibly undefined, so readers have to deal with a card whose record has
 * not been loaded.
 */
type ById<Value> = Partial<Record<string, Value>>

interface CardState extends RequestStates<RequestKind>, AwaitedAnswers {
  /** Terminated ones included. */
  cards: CardOut[]
  /** Until then an empty list says nothing. */
  hasArrived: boolean
  /**
   * Null before the first list and whenever a list holds no card that is not terminated.
   */
  selectedCardId: string | null
  application: CardApplicationOut | null
  cardDetails: ById<CardDetailsOut>
  /** The latest ones. */
  transactions: ById<CardTransactionOut[]>
  /**
   * The total as the server reports it, which may exceed the number of transactions held.
   */
  transactionsCount: ById<number>
  transactionDetails: ById<CardTransactionDetailsOut>
  /** Each preview with what it was asked for. */
  cardPreview: (CardPreviewOut & { asset: string }) | null
  reissuePreview: (ReissuePreviewOut & { card_id: string }) | null
  /**
   * Replaced as a whole by the answer to a read or to an update.
   */
  spendLimits: ById<SpendLimitOut[]>
  /** The operation id of an order that may have been taken, while its card has not been found. */
  unansweredOrder: string | null
  /**
   * Emptied once an order or an application succeeds, and at sign-in.
   */
  applicationDraft: CardApplicationDraft
  /** The id of the request that was started last. */
  lastRequest: Partial<Record<RequestKind, string>>
}

const initialState: CardState = {
  cards: [],
  hasArrived: false,
  selectedCardId: null,
  application: null,
  cardDetails: {},
  transactions: {},
  transactionsCount: {},
  transactionDetails: {},
  cardPreview: null,
  reissuePreview: null,
  spendLimits: {},
  unansweredOrder: null,
  applicationDraft: {
    occupation: null,
    annual_salary: null,
    account_purpose: null,
    expected_monthly_volume: null,
  },
  ...idleRequests(requestKinds),
  lastRequest: {},
  awaited: {},
}

/** A fee rests on a preview, so one that a newer request has overtaken counts for nothing. */
function isOvertaken(state: CardState, kind: RequestKind, { requestId }: Asked): boolean {
  // Applies to the two previews; other kinds are let through. If USDT is asked for and then USDC,
  // the last id is that of USDC, and the late answer for USDT is dropped.
  return (kind === 'cardPreview' || kind === 'reissuePreview') && state.lastRequest[kind] !== requestId
}

/**
 * Keys under which ask and isNews follow what was requested. The list has one and each card's
 * details have their own, so loading card a does not make an answer about card b outdated.
 */
const LIST = 'list'
const detailsOf = (id: string) => `details/${id}`

/** A list that was answered meanwhile may hold the card already. */
function selectNewCard(state: CardState, card: CardOut, formerId = card.id) {
  const isReplaced = ({ id }: CardOut) => id === formerId || id === card.id
  // The index is that of the first match, with no removed card before it, so it also fits the
  // filtered list. With a and b held and a reissued as new, the place is 0 and the result is new,
  // b. Without a match the card goes to the end.
  const place = state.cards.findIndex(isReplaced)
  const others = state.cards.filter((one) => !isReplaced(one))
  others.splice(place < 0 ? others.length : place, 0, card)
  state.cards = others
  state.selectedCardId = card.id
}

const cardSlice = createSlice({
  name: 'card',
  initialState,
  reducers: {
    // The id is not checked against the list. The next list corrects it if that card is missing or
    // terminated.
    setSelectedCard(state, { payload }: PayloadAction<string>) {
      state.selectedCardId = payload
    },
    setApplicationDraft(state, { payload }: PayloadAction<Partial<CardApplicationDraft>>) {
      // Merges, so a step of the questionnaire can pass just its own answers and leave the others
      // standing.
      Object.assign(state.applicationDraft, payload)
    },
    clearErrors(state) {
      state.errors = initialState.errors
    },
    // Returns the initial object itself, not a copy, which replaces the whole state, requests
    // under way included.
    clearCardData: () => initialState,
  },
  // Redux Toolkit wants the cases before the matchers, and for one action runs them in that order.
  extraReducers: (builder) => {
    builder
      .addCase(fetchCards.pending, (state, { meta }) => ask(state, LIST, meta))
      .addCase(fetchCards.fulfilled, (state, { payload: { cards, application }, meta }) => {
        // Nothing of an outdated list may be used: a status from before a freeze would undo the
        // freeze on screen.
        if (!isNews(state, LIST, meta)) return
        const visible = cards.filter(({ status }) => status !== 'DELETED')
        // Keeps the selection while its card is listed and not terminated, otherwise takes the
        // first visible one. With b selected and b now DELETED, a list of a and b selects a.
        const selected = visible.find(({ id }) => id === state.selectedCardId) ?? visible[0]
        state.cards = cards
        state.hasArrived = true
        state.application = application
        state.selectedCardId = selected?.id ?? null
      })
      .addCase(fetchCardDetails.pending, (state, { meta }) => ask(state, detailsOf(meta.arg.card_id), meta))
      .addCase(fetchCardDetails.fulfilled, (state, { payload, meta }) => {
        if (!isNews(state, detailsOf(meta.arg.card_id), meta)) return
        state.cardDetails[meta.arg.card_id] = payload
      })
      .addCase(fetchCardTransactions.fulfilled, (state, { payload, meta: { arg } }) => {
        // The later pages are the history's alone: on the card home the oldest payments would pass for the latest.
        if (!arg.offset) state.transactions[arg.card_id] = payload.transactions
        // Taken from every page, since it is a total and not the length of the page.
        state.transactionsCount[arg.card_id] = payload.count
      })
      .addCase(fetchTransactionDetails.fulfilled, (state, { payload, meta }) => {
        state.transactionDetails[meta.arg.transaction_id] = payload
      })
      .addCase(fetchCardPreview.fulfilled, (state, { payload, meta }) => {
        if (isOvertaken(state, 'cardPreview', meta)) return
        // The asset comes from the request, so that a reader can tell which choice the fee belongs
        // to.
        state.cardPreview = { ...payload, asset: meta.arg.wallet_assets[0] }
      })
      .addCase(createCard.fulfilled, (state, { payload }) => {
        selectNewCard(state, payload.card)
        // The card is found, so no order is left to look for.
        state.unansweredOrder = null
        state.cardPreview = null
        state.applicationDraft = initialState.applicationDraft
      })
      .addCase(createCard.rejected, (state, { payload, meta }) => {
        // A later one may not even have been sent.
        if (!isRefusal(payload)) state.unansweredOrder ??= meta.arg.operation_id
      })
      .addCase(createApplication.fulfilled, (state, { payload }) => {
        state.application = payload.application
        state.cardPreview = null
        state.applicationDraft = initialState.applicationDraft
      })
      .addCase(fetchReissuePreview.fulfilled, (state, { payload, meta }) => {
        if (isOvertaken(state, 'reissuePreview', meta)) return
        state.reissuePreview = { ...payload, card_id: meta.arg.card_id }
      })
      .addCase(reissueCard.fulfilled, (state, { payload: { card }, meta }) => {
        // The answer names just the new card; the old one is known from the request.
        const formerId = meta.arg.card_id
        selectNewCard(state, card, formerId)
        state.reissuePreview = null
        // With an unchanged id the records below are still those of this card.
        if (card.id === formerId) return
        delete state.cardDetails[formerId]
        delete state.transactions[formerId]
        delete state.transactionsCount[formerId]
        delete state.spendLimits[formerId]
      })
      .addMatcher(isFulfilled(fetchSpendLimit, updateSpendLimit), (state, { payload, meta }) => {
        state.spendLimits[meta.arg.card_id] = payload.limits
      })

    for (const kind of requestKinds) {
      builder.addMatcher(isAsyncThunkAction(requests[kind]), (state, action) => {
        // Has to come before the check in the next line, or a new preview request would count as
        // overtaken by itself. An overtaken one then changes neither loading nor error, so its
        // late answer can't end the loading of its successor.
        if (action.meta.requestStatus === 'pending') state.lastRequest[kind] = action.meta.requestId
        if (!isOvertaken(state, kind, action.meta)) trackRequest(state, kind, action)
      })
    }

    // Answers given before a sign-in are not carried into the new session.
    builder.addMatcher(isFulfilled(login, loginTFA, loginSocial, activateAccount), (state) => {
      state.applicationDraft = initialState.applicationDraft
    })
  },
})

export const { setSelectedCard, setApplicationDraft, clearErrors, clearCardData } = cardSlice.actions
export const cardReducer = cardSlice.reducer
