import { getState, useAppSelector } from '@/core/state'

import type { LineRequest } from './BorrowAPI'
import { findCreditLine, isLineChanging } from './borrowSlice'
import type { SecuredFinancing } from './creditLineRecords'

export function lineRequest({ id, version }: SecuredFinancing): LineRequest {
  return { secured_financing_id: id, secured_financing_version: version }
}

/** The line as the store has it now. For handlers: what they captured when they were made may be older. */
export function storedLine(line: SecuredFinancing): SecuredFinancing {
  return findCreditLine(getState().borrowStore, line.id) ?? line
}

/** Whether a request about the line would be refused, because of a change that this phone has made itself. */
export const awaitsFigures = ({ id }: SecuredFinancing): boolean => isLineChanging(getState().borrowStore, id)

/** The same, for what is drawn. */
export const useIsLineChanging = (id: string): boolean =>
  useAppSelector(({ borrowStore }) => isLineChanging(borrowStore, id))
