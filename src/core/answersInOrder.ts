/**
 * For answers that no slice keeps. What it gives is called before each request, and gives what tells at the answer
 * whether that is news: overtaken by the answer to a later request, it says how things were before.
 */
export function answersInOrder(): () => () => boolean {
  let asked = 0
  let taken = 0
  return () => {
    const turn = ++asked
    return () => {
      if (turn < taken) return false
      taken = turn
      return true
    }
  }
}
