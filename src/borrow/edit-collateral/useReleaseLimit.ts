import { useEffect, useEffectEvent, useState } from 'react'

import type { SecuredFinancing } from '../data/creditLineRecords'
import { lineRequest, useIsLineChanging } from '../data/lineRequest'
import { useBorrowData } from '../data/useBorrowData'

/** How much of a pledged asset can be released now. */
export function useReleaseLimit(
  line: SecuredFinancing,
  asset: string,
  wanted: boolean,
  onError: (error: unknown) => unknown,
) {
  const { collateralWithdrawalLimits, fetchBorrowCollateralWithdrawalLimits } = useBorrowData()
  const changing = useIsLineChanging(line.id)
  const [awaited, setAwaited] = useState(wanted)
  const requestData = { ...lineRequest(line), collateral_asset: asset.toUpperCase() }

  const load = useEffectEvent(() =>
    fetchBorrowCollateralWithdrawalLimits({ requestData, callbacks: { error: onError } }).then(() =>
      setAwaited(false),
    ),
  )
  useEffect(() => {
    if (wanted && !changing) void load()
  }, [wanted, changing, line.version])

  const stored = collateralWithdrawalLimits?.max_withdrawable_collateral
  return {
    awaited,
    value: stored?.asset.toUpperCase() === requestData.collateral_asset ? stored : { asset: '', amount: '0' },
    reloadQuietly: () => void fetchBorrowCollateralWithdrawalLimits({ requestData, withoutErrorAlert: true }),
  }
}
