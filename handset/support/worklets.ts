import vm from 'node:vm'

import type { Engine } from './engine.ts'
import { versionOf } from './linked.ts'

type Runtime = vm.Context
type Make = (runtime: Runtime) => unknown
type Task = (...args: unknown[]) => unknown

/** Whatever else is asked of it succeeds and answers nothing. */
const lenient = (known: Record<string, unknown>) =>
  new Proxy(known, { get: (target, key: string) => (key in target ? target[key] : () => {}) })

/** The second script engine of the phone, on which animations and gestures run, and the copying between the two. */
export function installWorklets({ app, later, guard }: Engine) {
  const ui = vm.createContext({ __RUNTIME_KIND: 2, __RUNTIME_NAME: 'UI', _WORKLET: true, console: {} })
  const empty = (runtime: Runtime): { object(): object; array(): unknown[] } =>
    (runtime.__empty ??= vm.runInContext('({ object: () => ({}), array: () => [] })', runtime))

  // A value on its way is a handle that knows how to make it in either engine.
  const makers = new WeakMap<object, Make>()
  const cells = new WeakMap<object, { value: unknown }>()
  const remotes = new WeakMap<object, Task>()

  function handleOf(make: Make, madeOnce = false): object {
    const handle = { __serializableRef: true }
    const made = new Map<Runtime, unknown>()
    const once: Make = (runtime) => made.get(runtime) ?? made.set(runtime, make(runtime)).get(runtime)
    makers.set(handle, madeOnce ? once : make)
    return handle
  }

  /** The libraries say what kind of value each handle stands for. */
  function unpack<Value>(value: unknown, runtime: Runtime): Value {
    const make = makers.get(Object(value))
    return (make ? make(runtime) : value) as Value
  }

  function fill(target: object, source: object, runtime: Runtime) {
    for (const [key, value] of Object.entries(source)) Reflect.set(target, key, unpack(value, runtime))
    return target
  }

  const same = (value: unknown) => handleOf(() => value)
  const object = (props: object, once?: boolean) =>
    handleOf((to) => fill(empty(to).object(), props, to), once)
  const copies = {
    String: same,
    Number: same,
    Boolean: same,
    BigInt: same,
    Undefined: same,
    HostObject: same,
    Null: () => same(null),
    Synchronizable: (value: unknown) => value,
    Object: object,
    LEGACY: (value: unknown) => (value && typeof value === 'object' ? object(value) : same(value)),
    TurboModuleLike: (props: object) => object(props),
    Array: (items: unknown[], once?: boolean) => handleOf((to) => fill(empty(to).array(), items, to), once),
    Map: (keys: unknown[], values: unknown[]) =>
      handleOf((to) => new Map(keys.map((key, at) => [unpack(key, to), unpack(values[at], to)]))),
    Set: (values: unknown[]) => handleOf((to) => new Set(values.map((value) => unpack(value, to)))),
    RegExp: (pattern: string, flags: string) => same(new RegExp(pattern, flags)),
    Error: (_: string, message: string) => same(new Error(message)),
    Worklet: (props: object) => handleOf((to) => to.__valueUnpacker(fill({}, props, to)), true),
    NonWorkletFunction(task: Task, name: string) {
      const handle = handleOf((to) => {
        if (to === app) return task
        const stub = ui.__remoteFunctionUnpacker(name)
        remotes.set(stub, task)
        makers.set(stub, (runtime) => unpack(handle, runtime))
        return stub
      }, true)
      return handle
    },
  }
  const copiers = (prefix: string) =>
    Object.fromEntries(Object.entries(copies).map(([kind, copy]) => [prefix + kind, copy]))

  const jobs: Task[] = []
  function drain() {
    while (jobs.length > 0) jobs.shift()?.()
  }

  const runSync = (worklet: unknown) => unpack(unpack<Task>(worklet, ui)(), app)
  const read = (cell: object) => unpack(cells.get(cell)?.value, ui)
  const write = (cell: object, value: unknown) => void Object.assign(cells.get(cell) ?? {}, { value })

  const proxy = lenient({
    ...copiers('createSerializable'),
    // Each comes as its code, its place and its source map.
    loadUnpackersWithCode(...parts: string[]) {
      for (const code of parts.filter((_, at) => at % 3 === 0))
        vm.runInContext(`(${code})`, ui).call({ __closure: {} })
    },
    createShareable: (_: unknown, initial: unknown, __: unknown, decorate: unknown) =>
      handleOf((to) => to.__shareableHostUnpacker(unpack(initial, to), unpack(decorate, to)), true),
    createSynchronizable(value: unknown, isFixed: boolean) {
      const cell = { value }
      function newHandle() {
        const handle = {}
        cells.set(handle, cell)
        makers.set(handle, (to) => to.__synchronizableUnpacker(newHandle(), isFixed))
        return handle
      }
      return newHandle()
    },
    synchronizableGetDirty: read,
    synchronizableGetBlocking: read,
    synchronizableSetDirty: write,
    synchronizableSetBlocking: write,
    runOnUISync: runSync,
    runOnRuntimeSyncWithId: (_: unknown, worklet: unknown) => runSync(worklet),
    scheduleOnRuntimeWithId: (_: unknown, worklet: unknown) => void later(() => runSync(worklet)),
    scheduleOnUI: (worklets: unknown, args: unknown) =>
      void later(() => {
        const given = unpack<unknown[][]>(args, ui)
        unpack<Task[]>(worklets, ui).forEach((worklet, at) => guard(() => worklet(...(given[at] ?? []))))
        drain()
      }),
    scheduleOnRN: (task: object, args: unknown) =>
      void later(() =>
        (remotes.get(task) ?? unpack<Task>(task, app))(...(unpack<unknown[]>(args, app) ?? [])),
      ),
    getUIRuntimeHolder: () => ({}),
    getUISchedulerHolder: () => ({}),
  })

  Object.assign(ui, {
    ...copiers('_createSerializable'),
    __DEV__: false,
    global: vm.runInContext('globalThis', ui),
    __workletsModuleProxy: proxy,
    HermesInternal: { enqueueJob: (job: Task) => jobs.push(job) },
    __drainMicrotasks: drain,
    __hasNativeState: () => false,
    __nativeRequestAnimationFrame: (frame: Task) => void later(() => frame(performance.now()), 16),
    _getAnimationTimestamp: () => performance.now(),
    performance: { now: () => performance.now() },
    _updateProps() {},
    _maybeFlushUIUpdatesQueue() {},
    _toString: String,
  })
  Object.assign(app, {
    __reanimatedModuleProxy: lenient({ registerEventHandler: () => 1, getSettledUpdates: () => [] }),
    _WORKLETS_VERSION_CPP: versionOf('react-native-worklets'),
    _REANIMATED_VERSION_CPP: versionOf('react-native-reanimated'),
  })

  return { WorkletsModule: { installTurboModule: () => Boolean((app.__workletsModuleProxy = proxy)) } }
}
