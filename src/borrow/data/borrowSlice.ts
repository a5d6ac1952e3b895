/*
 * Keeps the state of the credit lines: the known lines with the order of the loaded pages, the
 * latest previews and limits, and what is still under way. The cases store the answers, then
 * matchers note progress and errors for each kind of request and follow the changes to lines. As
 * requests overlap, two checks guard the list: `isNews` tells whether an answer belongs to the
 * awaited request, and the version tells whether it may replace a held line. A change that
 * succeeds marks its line as unread until a reading asked for later arrives.
 */
import { createSlice, isAsyncThunkAction, type PayloadAction } from '@reduxjs/toolkit'

import {
  ask,
  type AwaitedAnswers,
  idleRequests,
  isNews,
  type RequestStates,
  trackRequest,
} from '@/core/requestStates'
import { initialize } from '@/session/authActions'

import {
  addCollateral,
  closeSecuredFinancing,
  confirmSecuredFinancing,
  estimateSecuredFinancing,
  evaluateCollateralAdditionImpact,
  evaluateCollateralWithdrawalImpact,
  evaluateUsageImpact,
  fetchAvailableCollateral,
  fetchCollateralWithdrawalLimits,
  fetchSecuredFinancingArchive,
  fetchSecuredFinancingList,
  fetchSecuredFinancingOne,
  fetchSecuredFinancingOverview,
  fetchUseSecuredFinancing,
  fullyRepaySecuredFinancing,
  initiateSecuredFinancing,
  partiallyRepaySecuredFinancing,
  previewSecuredFinancing,
  withdrawCollateral,
} from './borrowActions'
import type { RepaymentSourceType } from './creditLineEnums'
import type {
  AvailableCollateral,
  CollateralWithdrawalLimits,
  SecuredFinancing,
  SecuredFinancingEstimate,
  SecuredFinancingImpact,
  SecuredFinancingInitiation,
  SecuredFinancingOverview,
  SecuredFinancingPreview,
} from './creditLineRecords'

/**
 * The keys for loading states and errors. Each needs a matcher in `requests` below. Reading a
 * single line is not among them, since it is awaited under a key of its own.
 */
const requestKinds = [
  'preview',
  'estimate',
  'initiate',
  'confirm',
  'list',
  'archive',
  'overview',
  'usageImpact',
  'usageImpactAddCollateral',
  'usageImpactWithdrawalCollateral',
  'availableCollateral',
  'collateralWithdrawalLimits',
] as const

interface Lines {
  /** Also those that have fallen off the loaded pages. */
  items: Partial<Record<string, SecuredFinancing>>
  /** The order of the loaded pages. */
  ids: string[]
  /**
   * As the server gave it with the last merged page, not the length of `ids`: with two of three
   * lines loaded it is 3. Fetching or closing a single line leaves it as it is.
   */
  totalCount: number
}

export interface RepaymentType {
  source: RepaymentSourceType | null
  /** In either case. */
  assetCode: string | null
}

export interface BorrowState extends RequestStates<(typeof requestKinds)[number]>, AwaitedAnswers {
  list: Lines
  archive: Lines
  currentPreview: SecuredFinancingPreview | null
  currentEstimate: SecuredFinancingEstimate | null
  currentInitiation: SecuredFinancingInitiation | null
  overview: SecuredFinancingOverview | null
  usageImpact: SecuredFinancingImpact | null
  availableCollateral: AvailableCollateral | null
  collateralWithdrawalLimits: CollateralWithdrawalLimits | null
  repayment: { currentType: RepaymentType }
  /** The lines that a request under way is to change. */
  changing: string[]
  /** The lines that have changed, and have not been read since. */
  unread: string[]
  /**
   * Ids are added and not taken out again, so that a list asked for before the closing cannot
   * bring the line back.
   */
  closed: string[]
  /** A request that may have changed a line has ended since the list was last asked for. */
  isListOutdated: boolean
  /** Whom the service may exclude from credit lines. */
  userIdentity: { userId: string | null; userEmail: string | null }
}

const initialState: BorrowState = {
  ...idleRequests(requestKinds),
  list: { items: {}, ids: [], totalCount: 0 },
  archive: { items: {}, ids: [], totalCount: 0 },
  currentPreview: null,
  currentEstimate: null,
  currentInitiation: null,
  overview: null,
  usageImpact: null,
  availableCollateral: null,
  collateralWithdrawalLimits: null,
  repayment: { currentType: { source: null, assetCode: null } },
  changing: [],
  unread: [],
  closed: [],
  awaited: {},
  isListOutdated: false,
  userIdentity: { userId: null, userEmail: null },
}

/**
 * The key under which the reading of one line is awaited, such as `line/a`. The prefix keeps it
 * apart from kinds such as `list`, whatever the id.
 */
const readingOf = (id: string) => `line/${id}`

/** Answers may overtake each other: an older one leaves what is known of a line. */
function keep({ items }: Lines, line: SecuredFinancing) {
  const held = items[line.id]
  // An equal version replaces the held line too, as figures may be newer under the same version.
  // With version 2 held, 1 is dropped while 2 and 3 are stored.
  if (!held || held.version <= line.version) items[line.id] = line
}

/**
 * The first page starts the order anew and later ones are appended: ['a', 'b'] and then ['c'] at
 * offset 2 give ['a', 'b', 'c']. A new first page of ['a'] gives ['a'], but 'b' stays in `items`
 * and can still be found. A missing offset counts as 0.
 */
function mergePage(lines: Lines, page: { list: SecuredFinancing[]; count: number }, offset = 0) {
  for (const line of page.list) keep(lines, line)
  lines.ids = [...(offset > 0 ? lines.ids : []), ...page.list.map(({ id }) => id)]
  lines.totalCount = page.count
}

/**
 * Requests that change an existing line. Each has a `secured_financing_id`, which the matcher
 * below relies on; `initiateSecuredFinancing` has none and stays out.
 */
const isChange = isAsyncThunkAction(
  addCollateral,
  closeSecuredFinancing,
  confirmSecuredFinancing,
  fetchUseSecuredFinancing,
  fullyRepaySecuredFinancing,
  partiallyRepaySecuredFinancing,
  withdrawCollateral,
)

const borrowSlice = createSlice({
  name: 'borrow',
  initialState,
  reducers: {
    setCurrentRepaymentType(state, { payload }: PayloadAction<RepaymentType>) {
      state.repayment.currentType = payload
    },
    resetCurrentRepaymentType(state) {
      // Puts the initial object itself back. Immer writes to copies, so a later choice does not
      // alter it.
      state.repayment = initialState.repayment
    },
  },
  extraReducers: (builder) => {
    builder
      .addCase(initialize.fulfilled, (state, { payload: { id, email } }) => {
        state.userIdentity = { userId: id, userEmail: email }
      })
      .addCase(previewSecuredFinancing.fulfilled, (state, { payload }) => {
        state.currentPreview = payload
      })
      .addCase(estimateSecuredFinancing.fulfilled, (state, { payload }) => {
        state.currentEstimate = payload
      })
      .addCase(initiateSecuredFinancing.fulfilled, (state, { payload }) => {
        state.currentInitiation = payload
      })
      .addCase(fetchSecuredFinancingOverview.fulfilled, (state, { payload }) => {
        state.overview = payload
      })
      .addCase(evaluateUsageImpact.fulfilled, (state, { payload }) => {
        // Only the impact of a draw is stored. Those of adding and withdrawing collateral are
        // followed below, but their figures are left to the caller.
        state.usageImpact = payload
      })
      .addCase(fetchAvailableCollateral.fulfilled, (state, { payload }) => {
        state.availableCollateral = payload
      })
      .addCase(fetchCollateralWithdrawalLimits.fulfilled, (state, { payload }) => {
        state.collateralWithdrawalLimits = payload
      })
      .addCase(fetchSecuredFinancingList.pending, (state, { meta }) => {
        // Cleared when the list is asked for, not when it arrives: a change that ends in between
        // sets it again, as the list on its way may not show that change.
        state.isListOutdated = false
        ask(state, 'list', meta)
      })
      .addCase(fetchSecuredFinancingList.fulfilled, (state, { payload, meta }) => {
        // A late answer brings no closed line back, and takes no new one away.
        const list = payload.list.filter(({ id }) => !state.closed.includes(id))
        // The answer to the awaited request sets order and count, the count still as the server
        // gave it, even if a closed line was left out. An overtaken answer only updates `items`.
        if (isNews(state, 'list', meta)) mergePage(state.list, { ...payload, list }, meta.arg.offset)
        else for (const line of list) keep(state.list, line)
      })
      .addCase(fetchSecuredFinancingArchive.fulfilled, (state, { payload, meta }) => {
        // Closed lines belong in the archive, so they are not filtered out here.
        mergePage(state.archive, payload, meta.arg.offset)
      })
      .addCase(fetchSecuredFinancingOne.pending, (state, { meta }) =>
        ask(state, readingOf(meta.arg.id), meta),
      )
      .addCase(fetchSecuredFinancingOne.fulfilled, (state, { payload: line, meta }) => {
        const { list } = state
        // A reading that was asked for before the last change is no news, because the change has
        // dropped its key from `awaited`. The line then stays unread, although the figures are
        // still offered to `keep`.
        if (isNews(state, readingOf(line.id), meta))
          state.unread = state.unread.filter((id) => id !== line.id)
        keep(list, line)
        // A line opened by its id may be on none of the loaded pages. It goes to the end, and the
        // check keeps it from being listed twice.
        if (!list.ids.includes(line.id)) list.ids.push(line.id)
      })
      .addCase(closeSecuredFinancing.fulfilled, ({ list, closed }, { meta }) => {
        const line = meta.arg.secured_financing_id
        closed.push(line)
        list.ids = list.ids.filter((id) => id !== line)
        // Taken out of `items` as well, or `findCreditLine` would still return it.
        delete list.items[line]
      })

    const requests = {
      preview: isAsyncThunkAction(previewSecuredFinancing),
      estimate: isAsyncThunkAction(estimateSecuredFinancing),
      initiate: isAsyncThunkAction(initiateSecuredFinancing),
      confirm: isAsyncThunkAction(confirmSecuredFinancing),
      list: isAsyncThunkAction(fetchSecuredFinancingList),
      archive: isAsyncThunkAction(fetchSecuredFinancingArchive),
      overview: isAsyncThunkAction(fetchSecuredFinancingOverview),
      usageImpact: isAsyncThunkAction(evaluateUsageImpact),
      usageImpactAddCollateral: isAsyncThunkAction(evaluateCollateralAdditionImpact),
      usageImpactWithdrawalCollateral: isAsyncThunkAction(evaluateCollateralWithdrawalImpact),
      availableCollateral: isAsyncThunkAction(fetchAvailableCollateral),
      collateralWithdrawalLimits: isAsyncThunkAction(fetchCollateralWithdrawalLimits),
    }
    // The builder takes matchers only after all cases. For an action that fits both, the case runs
    // first, so `isNews` has judged an answer before `trackRequest` sees it.
    for (const kind of requestKinds) {
      builder.addMatcher(requests[kind], (state, action) => trackRequest(state, kind, action))
    }
    // Runs for all three stages of a change: pending, fulfilled and rejected.
    builder.addMatcher(isChange, (state, { meta: { arg, requestStatus } }) => {
      const id = arg.secured_financing_id
      const ended = requestStatus !== 'pending'
      // A confirmation names no version and so does not mark its line as unread. A rejected change
      // does not either.
      if (requestStatus === 'fulfilled' && 'secured_financing_version' in arg) {
        state.unread.push(id)
        // Forgets a reading that is under way, since it may have been answered before the change.
        // Without this it would clear the mark set one line above.
        delete state.awaited[readingOf(id)]
      }
      // The id is added at the start and removed at either end, so a failure does not leave the
      // line locked.
      state.changing = ended ? state.changing.filter((other) => other !== id) : [...state.changing, id]
      // Failures count too, as the server may have made the change before the answer was lost.
      // `||=` keeps a flag that is already set when another change starts.
      state.isListOutdated ||= ended
    })
  },
})

export const { setCurrentRepaymentType, resetCurrentRepaymentType } = borrowSlice.actions
export const borrowReducer = borrowSlice.reducer

/** Ids come from links too: a name that every object knows is no line. */
export function findCreditLine({ list }: BorrowState, id: string | undefined): SecuredFinancing | null {
  // `hasOwn` looks past inherited names such as `constructor`. An undefined id and an unknown one
  // both end as null.
  return (id !== undefined && Object.hasOwn(list.items, id) && list.items[id]) || null
}

/** Whether a request about the line would name a version that it no longer has, or may lose any moment. */
export const isLineChanging = ({ changing, unread }: BorrowState, id: string): boolean =>
  changing.includes(id) || unread.includes(id)
