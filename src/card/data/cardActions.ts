import { orFoundDone } from '@/core/api/orFoundDone'
import { toDecimal } from '@/core/decimal'
import { NetworkError } from '@/core/errors'
import { apiActions } from '@/core/state'

import {
  CardAPI,
  type ApplicationRequest,
  type CardIntent,
  type CreateCardRequest,
  type OfCard,
  type ReissueRequest,
  type RevealRequest,
  type SetPinRequest,
  type SpendLimitRequest,
  type TransactionsRequest,
  type UpdateWalletRequest,
} from './CardAPI'
import type { CardOut } from './cardRecords'
import { selectAreCardsKnown } from './cardSelectors'
import { orderedCard, placeOrder, takenApplication } from './placeOrder'

const cardAction = apiActions((dispatch) => CardAPI.open(dispatch))

export const fetchCardPreview = cardAction('card/fetchCardPreview', (api, request: CardIntent) =>
  api.createCardPreview(request),
)

export const createCard = cardAction('card/createCard', (api, request: CreateCardRequest, { getState }) => {
  const before = getState()
  const { unansweredOrder } = before.cardStore
  const send = async () => {
    if (unansweredOrder === null || unansweredOrder === request.operation_id) return api.createCard(request)
    // If that one was taken, its card has come, and this order would be a second one, with a second fee.
    if (!selectAreCardsKnown(before)) throw new NetworkError()
    return orderedCard(await api.getCards(), before) ?? api.createCard(request)
  }
  return placeOrder(api, before, send, orderedCard)
})

export const fetchCards = cardAction('card/fetchCards', (api) => api.getCards())

export const fetchCardDetails = cardAction('card/fetchCardDetails', (api, request: OfCard) =>
  api.getCardDetails(request),
)

export const fetchCardTransactions = cardAction(
  'card/fetchCardTransactions',
  (api, request: TransactionsRequest) => api.getCardTransactions(request),
)

export const fetchTransactionDetails = cardAction(
  'card/fetchTransactionDetails',
  (api, request: { transaction_id: string }) => api.getTransactionDetails(request),
)

/** Whether a change whose answer was lost shows on its card. */
const isCard =
  (api: CardAPI, { card_id }: OfCard, changed: (card: CardOut) => boolean) =>
  async () =>
    (await api.getCards()).cards.some((card) => card.id === card_id && changed(card))

export const freezeCard = cardAction('card/freezeCard', (api, request: OfCard) =>
  orFoundDone(api.freezeCard(request), { isDone: isCard(api, request, ({ status }) => status === 'FROZEN') }),
)

export const unfreezeCard = cardAction('card/unfreezeCard', (api, request: OfCard) =>
  orFoundDone(api.unfreezeCard(request), {
    isDone: isCard(api, request, ({ status }) => status === 'ACTIVE'),
    refusalOfRepeat: 'bad_request',
  }),
)

export const terminateCard = cardAction('card/terminateCard', (api, request: OfCard) =>
  orFoundDone(api.terminateCard(request), {
    isDone: isCard(api, request, ({ status }) => status === 'DELETED'),
    refusalOfRepeat: 'bad_request',
  }),
)

export const createApplication = cardAction(
  'card/createApplication',
  (api, request: ApplicationRequest, { getState }) =>
    placeOrder(api, getState(), () => api.createApplication(request), takenApplication),
)

export const revealCard = cardAction('cards/reveal', (api, request: RevealRequest) => api.revealCard(request))

export const fetchSpendLimit = cardAction('card/fetchSpendLimit', (api, request: OfCard) =>
  api.getSpendLimit(request),
)

export const updateSpendLimit = cardAction(
  'card/updateSpendLimit',
  async (api, request: SpendLimitRequest) => {
    const { card_id, limits } = request
    const [{ amount: wanted }] = limits
    const isDone = async () =>
      (await api.getSpendLimit({ card_id })).limits.some(
        ({ amount: { asset, amount } }) =>
          asset === wanted.asset && toDecimal(amount).equals(toDecimal(wanted.amount)),
      )
    return (await orFoundDone(api.updateSpendLimit(request), { isDone })) ?? { limits }
  },
)

export const getPin = cardAction('card/getPin', (api, request: OfCard) => api.getPin(request))

export const updateWallet = cardAction('card/updateWallet', (api, request: UpdateWalletRequest) =>
  orFoundDone(api.updateWallet(request), {
    isDone: isCard(api, request, ({ balance }) => balance?.asset === request.wallet_assets[0]),
  }),
)

export const setPin = cardAction('card/setPin', (api, request: SetPinRequest) => api.setPin(request))

export const fetchReissuePreview = cardAction('card/fetchReissuePreview', (api, request: OfCard) =>
  api.reissueCardPreview(request),
)

export const reissueCard = cardAction('card/reissueCard', (api, request: ReissueRequest, { getState }) =>
  placeOrder(api, getState(), () => api.reissueCard(request), orderedCard),
)
