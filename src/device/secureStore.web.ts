/*
 * Keeps the entries as plain text in the phone's storage, so a reset removes them too.
 */
import { call } from '@/device/preview/call'
import { storage } from '@/device/preview/storage'
import type { SecureStore } from '@/device/secureStore'

export const secureStore: SecureStore = {
  get: (key) => call('secureStore', 'get', [key], () => storage.getItem(entry(key))),
  set: (key, text) => call('secureStore', 'set', [key, text], () => storage.setItem(entry(key), text)),
  remove: (key) => call('secureStore', 'remove', [key], () => storage.removeItem(entry(key))),
}

/**
 * The prefix keeps entries apart from other keys there, such as `phone.settings`. An empty key or
 * one with a space throws.
 */
function entry(key: string) {
  if (!/^[\w.-]+$/.test(key)) throw new Error(`Invalid key for the secure store: "${key}"`)
  return `secure.${key}`
}
