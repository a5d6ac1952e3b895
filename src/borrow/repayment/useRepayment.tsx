import { useNavigation } from 'expo-router'
import { useState } from 'react'

import { toDecimal } from '@/core/decimal'
import { RepaymentCreditSchema } from '@/core/forms/creditLineSchemas'
import { validate } from '@/core/forms/validation'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'

import { BottomSheetRepayConfirmation } from './BottomSheetRepayConfirmation'
import type { Funding } from './FundingSource'
import { isFullRepayment, planRepayment, sourceQuote, type SourceQuote } from './repaymentPlan'
import type { Size } from '../data/BorrowAPI'
import type { RepaymentImpact, SecuredFinancing } from '../data/creditLineRecords'
import { lineRequest, storedLine } from '../data/lineRequest'
import { useBorrowActions } from '../data/useBorrowActions'
import { useCatchUp } from '../parts/change/useCatchUp'
import { useWhatIf } from '../parts/change/useWhatIf'
import { useReturnToCreditLines } from '../parts/page/useReturnToCreditLines'

/** The form of a repayment. `balance` is what the source holds, in the borrow asset. */
export function useRepayment(line: SecuredFinancing, funding: Funding, balance: string | undefined) {
  const navigation = useNavigation()
  const returnToCreditLines = useReturnToCreditLines()
  const { showBottomSheet, hideBottomSheet } = useBottomSheet()
  const { evaluateFullRepayImpact, evaluatePartialRepayImpact, fetchBorrowDetails } = useBorrowActions()
  const catchUp = useCatchUp(line.id)
  const [quote, setQuote] = useState<SourceQuote>()
  const [submitting, setSubmitting] = useState(false)
  const [paid, setPaid] = useState(false)
  const payoff = line.total_repayment?.amount ?? '0'

  function evaluate(priced: SecuredFinancing, size: Size, error: (failure: unknown) => unknown) {
    const requestData = {
      ...lineRequest(priced),
      source: { asset: funding.assetCode.toUpperCase(), type: funding.source },
    }
    return isFullRepayment(size, priced.repayment.amount)
      ? evaluateFullRepayImpact({ requestData, callbacks: { error } })
      : evaluatePartialRepayImpact({
          requestData: { ...requestData, amount: { ...size, asset: priced.available_to_use.asset } },
          callbacks: { error },
        })
  }

  const form = useWhatIf<RepaymentImpact>({
    line,
    async ask(size) {
      const answer = await evaluate(storedLine(line), size, catchUp)
      const quoted = answer && sourceQuote(answer, 'amount' in size ? size.amount : '0')
      if (quoted) setQuote(quoted)
      return answer
    },
    amountOf: (answer) => answer.repayment_allocation?.total.amount,
    // Once it is paid, the amount stands for what has been done: the wallet need not hold it any more.
    check: (amount) =>
      paid ? {} : validate(RepaymentCreditSchema, { amount, balance, totalPayoff: payoff }),
    clearsZero: true,
  })

  const reloadQuietly = () => fetchBorrowDetails({ id: line.id, withoutErrorAlert: true })

  /**
   * Prices the amount once more and asks for its confirmation, unless the user has turned away meanwhile. Gives whether
   * it has asked.
   */
  async function review(amount: string, isWanted: () => boolean): Promise<boolean> {
    const priced = storedLine(line)
    const answer = await evaluate(priced, { amount }, reloadQuietly)
    if (!answer || !isWanted()) return false

    const plan = planRepayment(
      amount,
      priced.repayment.amount,
      answer,
      priced.version === line.version ? quote : undefined,
    )

    async function renew(isOpen: () => boolean) {
      // All of the debt stays all of it, although interest has come since.
      const owed = plan.full ? storedLine(line).total_repayment?.amount : undefined
      if (!(await review(owed ?? plan.amount, isOpen)) && isOpen()) hideBottomSheet()
    }

    showBottomSheet('component', {
      component: (
        <BottomSheetRepayConfirmation
          line={priced}
          funding={funding}
          plan={plan}
          impact={answer.impact}
          reload={reloadQuietly}
          onPaid={() => setPaid(true)}
          onFinish={returnToCreditLines}
          onOutdated={renew}
        />
      ),
    })
    return true
  }

  async function submit() {
    const amount = await form.settle()
    if (amount === null) return
    setSubmitting(true)
    await review(amount, () => navigation.isFocused())
    setSubmitting(false)
  }

  const { shown, amount } = form
  const paysOff =
    shown && isFullRepayment(shown.size, line.repayment.amount) && shown.answer.impact.repayment?.after

  return {
    form,
    submit,
    submitting,
    totalPayoff: (paysOff && shown.answer.repayment_allocation?.total.amount) || payoff,
    /** What the amount in the field takes from the source, if that has been asked. */
    takes: amount && quote && toDecimal(quote.repays).equals(toDecimal(amount)) ? quote.takes : undefined,
  }
}
