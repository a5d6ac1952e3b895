/** @jest-environment node */
import { offers, once } from './operations.ts'
import { findUser } from '../world/state.ts'
import { newWorld } from '../world/worlds.ts'

const world = newWorld()
const caller = (name: string, input: object = {}) => {
  const user = findUser(world, `${name}@example.com`)
  if (!user) throw new Error(name)
  return { world, user, input }
}

test('an operation runs once for its user, unless it was refused', () => {
  const moves: string[] = []
  const run = (name: string, input: object, kind = 'exchange') =>
    once(caller(name, input), kind, 'op-1', () => moves.push(name))

  // The failed attempt uses the same id as the runs below, which shows that a thrown error leaves
  // nothing stored under it.
  expect(() =>
    once(caller('anna'), 'exchange', 'op-1', () => {
      throw new Error('refused')
    }),
  ).toThrow('refused')
  run('anna', { amount: '1' })
  // `push` returns the new length, so 1 is the first run's answer; moving again would have given
  // 2.
  expect(run('anna', { amount: '1' })).toBe(1)
  expect(() => run('anna', { amount: '2' })).toThrow('Bad request.')
  expect(() => run('anna', { amount: '1' }, 'stake')).toThrow('Bad request.')
  // The id is the same as Anna's, but ids are kept per user, so this one runs.
  run('ben', { amount: '2' })
  expect(moves).toEqual(['anna', 'ben'])
})

test('a preview holds for its own user', () => {
  const estimates = offers<{ rate: string }>('ex')
  const id = estimates.make(caller('anna'), { rate: '2' })
  expect(id).toMatch(/^ex_\w+$/)
  expect(estimates.find(caller('anna'), id)).toEqual({ rate: '2' })
  expect(() => estimates.find(caller('ben'), id)).toThrow()
  // Each call of `offers` has its own store, so even the owner can't find the id there.
  expect(() => offers('cl').find(caller('anna'), id)).toThrow()
})
