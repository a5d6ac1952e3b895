import { APIError, NetworkError, TooManyRequestsError, UnknownError } from '../errors'
import { isRefusal } from './isRefusal'

test.each([
  [new APIError({ message: 'No.', status_code: 400 }), true],
  [new TooManyRequestsError(), true],
  [new APIError({ message: 'Broken.', status_code: 500 }), false],
  [new NetworkError(), false],
  [new UnknownError(), false],
])('%s is a refusal: %s', (error, refused) => {
  expect(isRefusal(error)).toBe(refused)
})
