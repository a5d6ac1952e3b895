import { router } from 'expo-router'

const DEBOUNCE_MS = 100

/** What the router adds to an address for its own bookkeeping: "__EXPO_ROUTER_key" and the like. */
const isRouterParameter = (name: string) => /^__(internal_+)?expo_router_/i.test(name)

function cleanAddress() {
  try {
    const address = new URL(window.location.href)
    const names = [...address.searchParams.keys()].filter(isRouterParameter)
    if (names.length === 0) return
    for (const name of names) address.searchParams.delete(name)
    window.history.replaceState(window.history.state, document.title, address.toString())
  } catch {
    // The address stays as it was.
  }
}

/** Keeps the router's own parameters out of the address bar, and so out of bookmarks and shared links. */
export function setupWebUrlCleaner(): { cleanup: () => void } {
  let timer: ReturnType<typeof setTimeout> | undefined
  function trigger() {
    clearTimeout(timer)
    timer = setTimeout(cleanAddress, DEBOUNCE_MS)
  }

  const thenClean =
    <Given extends unknown[], Result>(navigate: (...given: Given) => Result) =>
    (...given: Given) => {
      try {
        return navigate(...given)
      } finally {
        trigger()
      }
    }
  const { push, replace } = router
  router.push = thenClean(push)
  router.replace = thenClean(replace)

  const events = ['popstate', 'hashchange']
  for (const event of events) window.addEventListener(event, trigger, { passive: true })

  const observer =
    typeof MutationObserver === 'undefined'
      ? undefined
      : new MutationObserver((changes) => {
          if (changes.some(({ addedNodes }) => addedNodes.length > 0)) trigger()
        })
  observer?.observe(document.getElementById('__next') ?? document.body, { childList: true })

  trigger()

  return {
    cleanup() {
      clearTimeout(timer)
      Object.assign(router, { push, replace })
      for (const event of events) window.removeEventListener(event, trigger)
      observer?.disconnect()
    },
  }
}
