import { readFileSync } from 'node:fs'
import vm from 'node:vm'

const removeWhatHermesLacks = `
  for (const name of Object.getOwnPropertyNames(Intl))
    if (!['Collator', 'DateTimeFormat', 'NumberFormat', 'getCanonicalLocales'].includes(name)) delete Intl[name]
  delete Intl.DateTimeFormat.prototype.formatRange
  for (const name of ['WebAssembly', 'SharedArrayBuffer', 'Atomics', 'console']) delete globalThis[name]`

type Task = (...args: unknown[]) => unknown

const scripts = new Map<string, vm.Script>()

/** A script engine without any global of a browser or of Node, and with those that React Native's C++ installs. */
export function createEngine(problem: (text: string) => void) {
  const app = vm.createContext({})
  vm.runInContext(removeWhatHermesLacks, app)
  const own: { Promise: PromiseConstructor; JSON: JSON } = vm.runInContext('({ Promise, JSON })', app)
  const describe = (error: unknown) => String(Object(error).stack ?? JSON.stringify(error))

  function guard(task: () => unknown): void {
    try {
      task()
    } catch (error) {
      problem(`uncaught: ${describe(error)}`)
    }
  }

  const timers: NodeJS.Timeout[] = []
  let running = true
  const timer =
    (set: (task: () => void, ms: number) => NodeJS.Timeout) =>
    (task: Task, ms = 0, ...args: unknown[]) =>
      running ? timers.push(set(() => guard(() => task(...args)), ms)) : 0
  const later = timer(setTimeout)
  const clear = (id: number) => clearTimeout(timers[id - 1])

  /** A value as the app receives it from the native side: made of the app's own objects and arrays. */
  const across = (value: unknown): unknown =>
    value === undefined ? value : own.JSON.parse(JSON.stringify(value))

  const callable: Record<string, () => { emit(name: string, value: unknown): void }> = {}
  const evaluated: string[] = []
  let define: unknown

  // The bundle defines each of its modules through this global. Only a debug bundle tells their names.
  Object.defineProperty(app, '__d', {
    get: () => define,
    set(metro: Task) {
      define = (factory: Task, id: number, dependencies: unknown, name = String(id)) => {
        const counted: Task = (...args) => {
          evaluated.push(name)
          return factory(...args)
        }
        metro(counted, id, dependencies, name)
      }
    },
  })

  Object.assign(app, {
    RN$Bridgeless: true,
    RN$registerCallableModule: (name: string, make: (typeof callable)[string]) => (callable[name] = make),
    HermesInternal: {
      hasPromise: () => true,
      enablePromiseRejectionTracker() {},
      getRuntimeProperties: () => ({}),
    },
    nativeLoggingHook(text: string, level: number) {
      if (level >= 2) problem(`console: ${text}`)
    },
    nativePerformanceNow: () => performance.now(),
    setTimeout: later,
    setInterval: timer(setInterval),
    requestAnimationFrame: (frame: Task) => later(() => frame(performance.now()), 16),
    clearTimeout: clear,
    clearInterval: clear,
    cancelAnimationFrame: clear,
    TextEncoder,
    TextDecoder,
    atob,
    btoa,
  })

  // The test runner's own listener would end the test with the app still running.
  const rejected = (error: unknown) => problem(`unhandled rejection: ${describe(error)}`)
  const listeners = process.listeners('unhandledRejection')
  process.removeAllListeners('unhandledRejection').on('unhandledRejection', rejected)

  return {
    /** The app's global object. */
    app,
    /** The modules that have run so far. */
    evaluated,
    guard,
    later,
    across,
    /** What an asynchronous native method gives. */
    promise: (answer: () => unknown) =>
      new own.Promise((resolve) => later(resolve)).then(answer).then(across),
    emit: (name: string, value: unknown) =>
      void later(() => callable.RCTDeviceEventEmitter?.().emit(name, across(value))),
    modules: {
      NativeMicrotasksCxx: {
        queueMicrotask: (task: Task) => void own.Promise.resolve().then(() => guard(task)),
      },
      NativeIdleCallbacksCxx: {
        requestIdleCallback: (task: Task) => later(task, 1, { timeRemaining: () => 50 }),
        cancelIdleCallback: clear,
      },
      NativeReactNativeFeatureFlagsCxx: {},
      NativePerformanceCxx: {
        now: () => performance.now(),
        timeOrigin: () => performance.timeOrigin,
        reportMark() {},
        reportMeasure() {},
        clearMarks() {},
        clearMeasures() {},
        getSupportedPerformanceEntryTypes: () => [],
        getReactNativeStartupTiming: () => ({}),
      },
    },
    run(filename: string) {
      const script = scripts.get(filename) ?? new vm.Script(readFileSync(filename, 'utf8'), { filename })
      scripts.set(filename, script)
      guard(() => script.runInContext(app))
    },
    stop() {
      if (!running) return
      running = false
      timers.forEach(clearTimeout)
      process.off('unhandledRejection', rejected)
      for (const listener of listeners) process.on('unhandledRejection', listener)
    },
  }
}

export type Engine = ReturnType<typeof createEngine>
