import { setTimeout as sleep } from 'node:timers/promises'

/** How long one step may take on a busy machine, in milliseconds. */
export const PATIENCE = 30_000

/** Waits until a check holds, for what no locator can wait for: requests, calls of the phone, whole lists. */
export async function eventually(check: () => Promise<void>): Promise<void> {
  for (const end = Date.now() + PATIENCE; ; await sleep(100)) {
    try {
      return await check()
    } catch (failure) {
      if (Date.now() > end) throw failure
    }
  }
}
