interface BorrowFacts {
  /** Whether the introduction was skipped; undefined until that has been read. */
  skipped: boolean | undefined
  /** Both are undefined until the server has been asked. */
  hasLines: boolean | undefined
  hasArchive: boolean | undefined
}

export function borrowView({
  skipped,
  hasLines,
  hasArchive,
}: BorrowFacts): 'loading' | 'content' | 'zeroState' {
  if (skipped === undefined || hasLines === undefined) return 'loading'
  if (hasLines) return 'content'
  if (hasArchive === undefined) return 'loading'
  return hasArchive || skipped ? 'content' : 'zeroState'
}
