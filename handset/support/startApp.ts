/**
 * Runs the Android bundle itself, with React Native's own renderer, touch system and polyfills, the real adapters
 * and the real libraries. Only what is written in Kotlin, Java or C++ is played by us.
 */
import { setTimeout as sleep } from 'node:timers/promises'

import { createEngine } from './engine.ts'
import { expoNatives } from './expoNatives.ts'
import { link, type Surroundings } from './link.ts'
import { reactModules } from './linked.ts'
import { reactNatives } from './reactNatives.ts'
import { serviceNatives } from './serviceNatives.ts'
import { createViews, screen, textOf, within, type View } from './views.ts'
import { installWorklets } from './worklets.ts'

export interface Start {
  /** Starts the app in place of its icon. */
  link?: string
  /** Data of a push message: a tap on it starts the app. */
  tap?: object
  /** The system wakes the app for a task: nothing is drawn. */
  headless?: boolean
  /** Called whenever the screen has changed. */
  onDraw?(phone: Phone): void
}

/** A view by its test id, its text, its name for the screen reader or its native type; a pattern for text or name. */
export type Target = string | RegExp

const PATIENCE = 60_000
const keyboard = { screenX: 0, screenY: screen.height - 300, width: screen.width, height: 300 }

function matches(view: View, target: Target): boolean {
  const text = /^RCT(Virtual)?Text$/.test(view.type) ? textOf(view) : undefined
  const words = [text, view.props.accessibilityLabel].filter((word) => typeof word === 'string')
  if (target instanceof RegExp) return words.some((word) => target.test(word))
  return [...words, view.props.testID, view.type].includes(target)
}

const takesNoTouch = ({ props }: View) =>
  props.pointerEvents === 'none' || Object(props.accessibilityState).disabled === true

export function startApp(around: Pick<Surroundings, 'build' | 'device' | 'server'>, start: Start = {}) {
  const { build, device } = around
  const engine = createEngine((text) => device.problems.push(text))
  const views = createViews(engine, () => start.onDraw?.(phone))
  const surroundings = {
    ...around,
    engine,
    startLink: start.link,
    startTap: start.tap,
    headless: start.headless,
  }
  const natives = {
    ...reactNatives(surroundings),
    ...serviceNatives(surroundings),
    ...installWorklets(engine),
  }
  const linked = [...reactModules].map(([name, module]) => [name, link(surroundings, name, module, natives)])
  const expo = expoNatives(surroundings)
  const { app, across, guard, emit } = engine
  Object.assign(app, {
    expo,
    nativeModuleProxy: { ...Object.fromEntries(linked), ...engine.modules, ...views.modules },
  })

  const texts = () =>
    views
      .inSight()
      .filter(({ type }) => type === 'RCTText')
      .map(textOf)
  const sees = (target: Target) => views.inSight().findLast((view) => matches(view, target))

  async function until<Found>(ask: () => Found | Promise<Found>, what: unknown = ask) {
    for (const end = Date.now() + PATIENCE; Date.now() < end; await sleep(25)) {
      const found = await ask()
      if (found) return found
    }
    const alerts = device.alerts.map(({ title, message }) => `Alert: ${title}: ${message}`)
    const state = [`On the screen: ${texts().join(' | ')}`, ...alerts, ...new Set(device.problems)]
    throw new Error([`Not reached: ${String(what)}`, ...state].join('\n'))
  }

  const find = (target: Target) => until(() => sees(target), target)
  const calls = (name: string) => device.calls.filter((call) => call.name === name).map(({ args }) => args)
  let changes = 0
  let window = 1
  const openWindow = () =>
    guard(() =>
      app.RN$AppRegistry.runApplication('main', across({ rootTag: window, initialProps: {}, fabric: true })),
    )

  const phone = {
    /** The modules that have run so far. */
    evaluated: engine.evaluated,
    texts,
    /** The topmost such view in sight, now. */
    sees,
    /** Waits until the answer is truthy. */
    until,
    find,
    gone: (target: Target) => until(() => !sees(target), `${target} is gone`),
    /** Waits until every request is answered, and neither another nor a native call has followed. */
    idle: () =>
      until(async () => {
        const called = device.unanswered ? undefined : device.calls.length
        // Many short rests: on a busy machine a long one is over after a single step of the app.
        for (let turn = 0; turn < 10; turn++) await sleep(5)
        return called === device.calls.length
      }, 'the end of the requests'),
    /** The arguments of each call so far of a native method, "Module.method". */
    calls,
    /** Waits for a call of a native method; gives the arguments of the latest. */
    called: (name: string) => until(() => calls(name).at(-1), name),

    async tap(target: Target) {
      const view = await until(() => {
        const found = sees(target)
        return found && !views.ancestry(found).some(takesNoTouch) ? found : undefined
      }, target)
      const point = { pageX: 5, pageY: 5, locationX: 5, locationY: 5 }
      const touch = { identifier: 0, target: view.tag, timestamp: performance.now(), ...point }
      views.fire(view, 'topTouchStart', { ...touch, touches: [touch], changedTouches: [touch] })
      views.fire(view, 'topTouchEnd', { ...touch, touches: [], changedTouches: [touch] })
      await sleep(0)
    },
    /** The keyboard comes for it, and goes again. */
    async type(target: Target, text: string) {
      const input = within(await find(target)).find(({ type }) => type === 'AndroidTextInput')
      if (!input) throw new Error(`No text field in ${target}`)
      views.fire(input, 'topFocus')
      emit('keyboardDidShow', { endCoordinates: keyboard })
      views.fire(input, 'topChange', { text, eventCount: ++changes })
      await sleep(20)
      emit('keyboardDidHide', { endCoordinates: { ...keyboard, screenY: screen.height, height: 0 } })
      await sleep(0)
    },
    /** Presses a button of the system's alert. */
    async answer(label: string) {
      const alert = await until(() => device.alerts.findLast(({ buttons }) => label in buttons), label)
      device.alerts.splice(device.alerts.indexOf(alert), 1)
      guard(() => alert.buttons[label]?.())
    },
    /** An event of a native view: `fire('AndroidSwipeRefreshLayout', 'topRefresh')`. */
    fire: async (target: Target, type: string, event?: object) => views.fire(await find(target), type, event),
    /** Holds a QR code before the open camera. */
    scan: (data: string): Promise<void> =>
      phone.fire('ViewManagerAdapter_ExpoCamera', 'topBarcodeScanned', { type: 'qr', data }),

    /** An event of a React Native module. */
    emit,
    /** An event of an Expo module. */
    emitFrom: (module: string, event: string, value: object) =>
      guard(() => expo.modules[module]?.emit(event, across(value))),
    /** A link to the app is opened elsewhere. */
    link: (url: string) => emit('url', { url }),
    back: () => emit('hardwareBackPress', {}),
    leave() {
      device.inFront = false
      emit('appStateDidChange', { app_state: 'background' })
    },
    comeBack() {
      device.inFront = true
      emit('appStateDidChange', { app_state: 'active' })
    },
    /** The system makes a new window, as after a change of the font size elsewhere. The script runs on. */
    renewWindow() {
      phone.leave()
      engine.later(() => {
        app.RN$stopSurface(window)
        surroundings.startLink = undefined
        window += 10
        openWindow()
      })
      phone.comeBack()
    },
    runTask: (name: string, data: object) =>
      guard(() => app.RN$AppRegistry.startHeadlessTask(1, name, across(data))),
    stop: engine.stop,
  }

  engine.run(build.bundle)
  if (!start.headless) openWindow()
  return phone
}

export type Phone = ReturnType<typeof startApp>
