const version = /^\d+(\.\d+)*$/

/** Compares "1.10.0" with "1.9.9". What is no such version is never newer, nor is anything newer than it. */
export function isVersionNewer(candidate: string, installed: string): boolean {
  const texts = [candidate.trim(), installed.trim()]
  if (!texts.every((text) => version.test(text))) return false

  const [newer = [], older = []] = texts.map((text) => text.split('.').map(Number))
  for (let place = 0; place < Math.max(newer.length, older.length); place++) {
    const difference = (newer[place] ?? 0) - (older[place] ?? 0)
    if (difference !== 0) return difference > 0
  }
  return false
}
