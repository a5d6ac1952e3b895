const handlers: (() => boolean)[] = []

export function addBackHandler(handler: () => boolean): () => void {
  handlers.push(handler)
  return () => void handlers.splice(handlers.indexOf(handler), 1)
}

/** Whether the app has dealt with the press of the system's back button; else it leaves the screen. */
export function backPressIsTaken(): boolean {
  return handlers.toReversed().some((handler) => handler())
}
