import { useRef, useState } from 'react'

import type { Money } from '@/core/api/readers'
import type { ActionOptions } from '@/ui/feedback/useActionRunner'
import { usePullToRefresh } from '@/ui/scroll/usePullToRefresh'

import { collateralList, type CollateralType, mergeCollateral } from '../../data/collateralPairs'
import type { PricedProposal } from '../../data/creditLineRecords'
import type { Proposal } from '../../data/useBorrowActions'

export type Pricing<Priced extends PricedProposal> = ReturnType<typeof useProposal<Priced>>

/**
 * What the server last made of the collateral chosen on one page. The page holds it itself: the store has only the
 * latest answer, which may be that of a page above this one, or of one that has been left.
 */
export function useProposal<Priced extends PricedProposal>(
  asset: string,
  price: (proposal: Proposal & ActionOptions<unknown>) => Promise<Priced | null>,
) {
  const [proposal, setProposal] = useState<Priced>()
  const pledged = useRef<Money[]>([])
  const last = useRef<Promise<Priced | null>>(undefined)

  // One request at a time, each built on the answer before it: a late answer would undo a newer pledge.
  function priceInTurn(change: (chosen: Money[]) => Money[], call?: ActionOptions<unknown>) {
    last.current = Promise.resolve(last.current).then(async () => {
      const answer = await price({
        borrowAssetCode: asset.toUpperCase(),
        chosenCollateralList: change(pledged.current),
        ...call,
      })
      if (answer) {
        pledged.current = collateralList(answer.pledged_collateral)
        setProposal(answer)
      }
      return answer
    })
    return last.current
  }

  const reprice = (call?: ActionOptions<unknown>) => priceInTurn((chosen) => chosen, call)
  /** Once a proposal has been carried out, the next one begins with nothing chosen. */
  const restart = () => void priceInTurn(() => [])
  const pledge = (answer: Money, type: CollateralType) =>
    priceInTurn((chosen) => mergeCollateral(chosen, answer, type))
  const pull = usePullToRefresh(reprice)

  return { proposal, reprice, restart, pledge, ...pull }
}
