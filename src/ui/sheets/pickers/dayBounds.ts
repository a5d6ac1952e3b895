import { isIsoDateString } from '@/ui/format/isoDate'

type Day = string | undefined

function sorted(days: Day[]): string[] {
  return days.filter(isIsoDateString).sort()
}

/** Missing and malformed days bound nothing. */
export function earliestDay(...days: Day[]): Day {
  return sorted(days)[0]
}

export function latestDay(...days: Day[]): Day {
  return sorted(days).at(-1)
}
