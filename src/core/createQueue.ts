/** Gives a function that runs its steps one after another. A step must not fail: all later ones would, too. */
export function createQueue() {
  let lastStep: Promise<unknown> = Promise.resolve()
  return <Result>(step: () => Promise<Result>): Promise<Result> => {
    const result = lastStep.then(step)
    lastStep = result
    return result
  }
}
