import { UnknownError } from '@/core/errors'
import type { AppDispatch } from '@/store'

type Launch = (dispatch: AppDispatch) => Promise<void>

let launch: Launch | undefined

/** The room that talks to the identity-verification service says here how to open it. */
export function registerIdentityVerification(launchVerification: Launch): void {
  launch = launchVerification
}

/** Completes once the verification has opened, not when the user is through with it. */
export async function launchIdentityVerification(dispatch: AppDispatch): Promise<void> {
  if (!launch) throw new UnknownError()
  await launch(dispatch)
}
