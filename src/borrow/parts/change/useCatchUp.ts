import { isOutdated } from './isOutdated'
import { useBorrowActions } from '../../data/useBorrowActions'

/** Takes a failure and, if the line has changed elsewhere, loads it again and gives it. Else it gives null. */
export function useCatchUp(id: string) {
  const { fetchBorrowDetails } = useBorrowActions()
  return async (failure: unknown) =>
    isOutdated(failure) ? fetchBorrowDetails({ id, withoutErrorAlert: true }) : null
}
