import { readCallback, type CallbackAnswer, type CallbackParameters } from './callbackAnswer'

const idToken = 'token'

test.each<[CallbackParameters, CallbackAnswer]>([
  [{}, { from: 'signin', kind: 'waiting' }],
  [
    { idToken, error: 'access_denied' },
    { from: 'signin', kind: 'refused' },
  ],
  [
    { error: 'server_error', state: '{"from":"signup"}' },
    { from: 'signup', kind: 'refused', code: 'internal_error' },
  ],
  [
    { idToken, state: '{"from":"signup","referralCode":"IRIS109"}' },
    { from: 'signup', kind: 'token', idToken, referralCode: 'IRIS109' },
  ],
  [
    { idToken, state: 'IRIS109' },
    { from: 'signin', kind: 'token', idToken, referralCode: 'IRIS109' },
  ],
  [
    { idToken, state: '{"referralCode":{"a":1}}' },
    { from: 'signin', kind: 'token', idToken },
  ],
  [
    { idToken, state: '109' },
    { from: 'signin', kind: 'token', idToken },
  ],
  [
    { idToken, state: 'null' },
    { from: 'signin', kind: 'token', idToken },
  ],
])('%j', (parameters, answer) => {
  expect(readCallback(parameters)).toEqual(answer)
})
