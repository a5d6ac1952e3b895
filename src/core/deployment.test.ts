/*
 * Evaluates the deployment settings under different environment variables and checks the result,
 * or the hint in the refusal. `build` replaces `process.env` and empties the module registry
 * before requiring the module, so that no call gets a result cached under earlier settings.
 */
import type { deployment } from '../../deployment'

const environment = process.env

afterEach(() => {
  process.env = environment
})

function build(settings: Record<string, string>): typeof deployment {
  process.env = { ...environment, ...settings }
  jest.resetModules()
  return jest.requireActual<{ deployment: typeof deployment }>('../../deployment').deployment
}

test('a development build knows the sandbox, a production build nothing of it', () => {
  expect(build({})).toMatchObject({ api: { prod: false, proofSeed: 0 }, app: { scheme: 'velmo' } })

  const production = build({
    VELMO_PROD: '1',
    VELMO_API_URL: 'https://api.velmo.test/',
    VELMO_PROOF_SEED: '7',
  })
  // The slash at the end of the address is gone, and the seed '7' has become a number.
  expect(production.api).toMatchObject({ prod: true, url: 'https://api.velmo.test', proofSeed: 7 })
  expect(production.app.captchaSiteKey).toBeUndefined()
  expect(production.app.cardPublicKey).toBeUndefined()
})

test.each([
  [{ VELMO_PROD: 'true' }, 'VELMO_API_URL'],
  [{ VELMO_PROD: 'true', VELMO_API_URL: 'http://api.velmo.test' }, 'https'],
  [{ VELMO_PROOF_SEED: '4294967296' }, 'VELMO_PROOF_SEED'],
  [{ VELMO_VERSION_CODE: '1.4' }, 'VELMO_VERSION_CODE'],
])('refuses %j', (settings, hint) => {
  expect(() => build(settings)).toThrow(hint)
})
