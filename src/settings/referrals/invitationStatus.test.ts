import { i18n, setLanguage } from '@/i18n/i18n'

import { invitationStatus } from './invitationStatus'

test.each([
  ['2/3 Steps Completed', '2/3 Schritte erledigt'],
  ['Reward Received', 'Prämie erhalten'],
  ['Declined', 'Abgelehnt'],
  ['Under Review', 'Under Review'],
])('the status %j reads %j in German, and in English as it came', (message, german) => {
  setLanguage('de')
  expect(invitationStatus(message, i18n.t)).toBe(german)
  setLanguage('en')
  expect(invitationStatus(message, i18n.t)).toBe(message)
})
