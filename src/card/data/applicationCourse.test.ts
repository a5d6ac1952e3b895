import { applicationView, applyStep } from './applicationCourse'

test.each([
  [null, undefined, 'offer', 'order', 'order'],
  ['NEEDS_VERIFICATION', undefined, 'offer', 'order', 'order'],
  ['COUNTRY_NOT_ALLOWED', undefined, 'offer', 'restricted', 'restricted'],
  ['NEEDS_APPLICATION', undefined, 'offer', 'questionnaire', 'order'],
  ['IN_PROGRESS', undefined, 'pending', 'status', 'status'],
  ['APPROVED', 'PENDING', 'pending', 'order', 'order'],
  ['APPROVED', 'FAILED', 'offer', 'order', 'order'],
  ['ACTION_REQUIRED', undefined, 'actionRequired', 'status', 'status'],
  ['FAILED', undefined, 'failed', 'status', 'status'],
] as const)('%s with the card %s', (status, result, view, whenVerified, otherwise) => {
  const application = { status, substatus: null, occupations: [], card_result: result && { status: result } }
  expect(applicationView(application)).toBe(view)
  expect([applyStep(status, true), applyStep(status, false)]).toEqual([whenVerified, otherwise])
})
