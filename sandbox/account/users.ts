/*
 * Looks up, adds and removes users in a world's plain lists. Adding a user also opens a bank
 * registration wait, and removing one takes along the records in other lists that point to the
 * user by id.
 */
import { newSecret } from './authenticator.ts'
import { endSessions } from './sessions.ts'
import { newUser } from '../world/newUser.ts'
import type { User, World } from '../world/state.ts'
import { nextNumber, timeText } from '../world/state.ts'

export const languages = ['en', 'de', 'es', 'fr', 'it', 'ja', 'pt-BR', 'ru']

export const isEmail = (text: string): boolean => /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(text)

export const userByEmail = (world: World, email: string): User | undefined =>
  world.users.find((user) => user.email.toLowerCase() === email.toLowerCase())

export function addUser(world: World, email: string, more: Partial<User>): User {
  const id = String(nextNumber(world, 'user'))
  // The last spread wins: a value in more replaces the fresh secret or a default of newUser.
  const user = { ...newUser(id, email, timeText(world.now)), totp_secret: newSecret(), ...more }
  world.users.push(user)
  world.waits.push({ user: id, member: 'bank.registration', id: '', since: null, lasts: 'bank_registration' })
  return user
}

export function removeUser(world: World, user: User): void {
  endSessions(world, (session) => session.user === user.id)
  world.users = world.users.filter((other) => other !== user)
  world.waits = world.waits.filter((wait) => wait.user !== user.id)
  world.secrets = world.secrets.filter((secret) => secret.user !== user.id)
  world.withdrawalRequests = world.withdrawalRequests.filter((request) => request.user !== user.id)
}
