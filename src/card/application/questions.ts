import type { MessageKey } from '@/i18n/i18n'

import type { ApplicationAnswers } from '../data/CardAPI'
import type { CardApplicationDraft } from '../data/cardSlice'

export interface Question {
  step: number
  text: MessageKey
  answer: keyof ApplicationAnswers
  multiple?: boolean
  /** The codes that are sent, with their labels. The occupations come from the server. */
  options?: { key: string; label: MessageKey }[]
}

// "12k-to-22k" is what the service calls the band that ends at 24,000.
const salaries = ['up-to-12k', '12k-to-22k', '24k-to-60k', '60k-to-120k', 'more-than-120k'] as const
const purposes = ['everyday-spending', 'online-shopping', 'travel-expenses', 'investment', 'other'] as const
const volumes = ['up-to-1k', '1k-to-3k', '3k-to-7500', '7500-to-15k', 'more-than-15k'] as const

export const questions = [
  { step: 1, text: 'card.application.step1.question', answer: 'occupation' },
  {
    step: 2,
    text: 'card.application.step2.question',
    answer: 'annual_salary',
    options: salaries.map((key) => ({ key, label: `card.application.step2.options.${key}` as const })),
  },
  {
    step: 3,
    text: 'card.application.step3.question',
    answer: 'account_purpose',
    multiple: true,
    options: purposes.map((key) => ({ key, label: `card.application.step3.options.${key}` as const })),
  },
  {
    step: 4,
    text: 'card.application.step4.question',
    answer: 'expected_monthly_volume',
    options: volumes.map((key) => ({ key, label: `card.application.step4.options.${key}` as const })),
  },
] as const satisfies Question[]

export function hasEarlierAnswers(draft: CardApplicationDraft, { step }: Question): boolean {
  return questions.slice(0, step - 1).every(({ answer }) => draft[answer])
}

/** Several stay in the order in which they were ticked. */
export function choose(chosen: string[], key: string, { multiple }: Question): string[] {
  if (!multiple) return [key]
  return chosen.includes(key) ? chosen.filter((one) => one !== key) : [...chosen, key]
}
