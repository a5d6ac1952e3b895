import { i18n } from '@/i18n/i18n'

import { formatHours } from './formatHours'

test.each([
  [1, '1 hour'],
  [72, '72 hours'],
  [73, '3 days'],
  [84, '4 days'],
])('%d hours read "%s"', (hours, text) => expect(formatHours(hours, i18n.t)).toBe(text))
