/** The browser's local storage; in Jest a map that lives as long as the test file. */
export const storage: Pick<Storage, 'getItem' | 'setItem' | 'removeItem' | 'clear'> =
  typeof localStorage === 'undefined' ? memoryStorage() : localStorage

/** What lies under a key as JSON, or the fallback where nothing readable does. */
export function readStored<T>(key: string, fallback: T): T {
  const text = storage.getItem(key)
  if (text === null) return fallback
  try {
    return JSON.parse(text) as T
  } catch {
    return fallback
  }
}

function memoryStorage() {
  const entries = new Map<string, string>()
  return {
    getItem: (key: string) => entries.get(key) ?? null,
    setItem: (key: string, text: string) => void entries.set(key, text),
    removeItem: (key: string) => void entries.delete(key),
    clear: () => entries.clear(),
  }
}
