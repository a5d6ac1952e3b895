/** Gives a function that runs its steps one after another, each whole and whatever came of the one before. */
export function createQueue() {
  let lastStep: Promise<unknown> = Promise.resolve()
  return <Result>(step: () => Promise<Result>): Promise<Result> => {
    const result = lastStep.then(step)
    lastStep = result.catch(() => {})
    return result
  }
}
