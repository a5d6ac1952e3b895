/*
 * Stores small texts through `expo-secure-store`, with the same options for each operation.
 */
import {
  deleteItemAsync,
  getItemAsync,
  setItemAsync,
  WHEN_UNLOCKED_THIS_DEVICE_ONLY,
} from 'expo-secure-store'

/** Keys consist of letters, digits, ".", "-" and "_". */
export interface SecureStore {
  get(key: string): Promise<string | null>
  set(key: string, text: string): Promise<void>
  remove(key: string): Promise<void>
}

/**
 * Entries can be read only while the device is unlocked, and do not move to another device with a
 * backup.
 */
const options = { keychainAccessible: WHEN_UNLOCKED_THIS_DEVICE_ONLY }

export const secureStore: SecureStore = {
  get: (key) => getItemAsync(key, options),
  set: (key, text) => setItemAsync(key, text, options),
  remove: (key) => deleteItemAsync(key, options),
}
