/*
 * Plays the native modules of React Native and of the phone's libraries as plain objects keyed by
 * module name. `startApp` merges them with the service modules and links them to the script. What
 * the app stores, the alerts it shows and its fatal errors go to `device`, which outlives a single
 * start, so a later start finds the same storage.
 */
import { setTimeout as sleep } from 'node:timers/promises'

import type { Natives, Surroundings } from './link.ts'
import { versionOf } from './linked.ts'
import { bundler, network } from './network.ts'
import { safeArea, screen } from './views.ts'

/**
 * Offers the values both as direct properties and through `getConstants()`, which gives the
 * original object and not a copy.
 */
export const constants = (values: object) => ({ ...values, getConstants: () => values })

/**
 * One table serves as the exported constants and as the keys sent back on a press, so the two
 * cannot drift apart.
 */
const buttonKeys = { buttonPositive: -1, buttonNegative: -2, buttonNeutral: -3 }

type Done = (error?: null, result?: unknown) => void

/** React Native's own modules, and those of the libraries for the phone itself. */
export function reactNatives(surroundings: Surroundings): Natives {
  const { build, device, engine, headless } = surroundings
  // Expects a plain three-part version: "1.2.3" becomes 1, 2 and 3.
  const [major, minor, patch] = versionOf('react-native').split('.').map(Number)
  // The answer goes through `engine.later` instead of being given inside the native method. The
  // storage methods make their change before they call this, so the app is told of a write that is
  // already done.
  const callBack = (done: Done, result?: unknown) =>
    void engine.later(() => done(null, engine.across(result)))

  return {
    PlatformConstants: constants({
      Version: 35,
      Release: '15',
      reactNativeVersion: { major, minor, patch, prerelease: null },
      uiMode: 'normal',
      isTesting: false,
    }),
    DeviceInfo: constants({ Dimensions: { window: screen, screen }, isEdgeToEdge: true }),
    SourceCode: constants({
      scriptURL: build.debug ? `${bundler}/index.bundle` : 'assets://index.android.bundle',
    }),
    I18nManager: constants({ isRTL: false, doLeftAndRightSwapInRTL: true, localeIdentifier: 'en_US' }),
    AppState: constants({ initialAppState: headless ? 'background' : 'active' }),
    Appearance: { getColorScheme: () => 'light' },
    StatusBarManager: constants({ HEIGHT: 24, DEFAULT_BACKGROUND_COLOR: 0 }),
    BlobModule: constants({ BLOB_URI_SCHEME: 'content' }),
    IntentAndroid: {
      // `startLink` is read from `surroundings` at the call, not taken out beforehand, because
      // `renewWindow` clears it: a renewed window must not follow the old link again. Without a
      // link the promise gives undefined.
      getInitialURL: () => sleep(device.linkDelay ?? 0, surroundings.startLink),
      canOpenURL: () => true,
    },
    DialogManagerAndroid: {
      ...constants({ buttonClicked: 'buttonClicked', dismissed: 'dismissed', ...buttonKeys }),
      showAlert(texts: Record<string, string>, _: unknown, answer: (action: string, key: number) => void) {
        // Turns the texts into presses by label: `buttonPositive: 'OK'` becomes an `OK` entry that
        // answers with 'buttonClicked' and -1. `answer` in startApp.ts finds the alert by that
        // label.
        const buttons = Object.entries(buttonKeys).map(([name, key]) => [
          texts[name],
          () => answer('buttonClicked', key),
        ])
        const { title = '', message = '' } = texts
        device.alerts.push({ title, message, buttons: Object.fromEntries(buttons) })
      },
    },
    ExceptionsManager: {
      reportException({ isFatal, message }: { isFatal: boolean; message: string }) {
        if (isFatal) device.problems.push(`fatal: ${message}`)
      },
    },
    ReactDevToolsRuntimeSettingsModule: { getReloadAndProfileConfig: () => ({}) },
    Networking: network(surroundings),
    RNCSafeAreaContext: constants({ initialWindowMetrics: safeArea }),
    RNCAsyncStorage: {
      getAllKeys: (done: Done) => callBack(done, Object.keys(device.storage)),
      // Gives one pair for each key asked for, in the same order, with null where nothing is
      // stored.
      multiGet: (keys: string[], done: Done) =>
        callBack(
          done,
          keys.map((key) => [key, device.storage[key] ?? null]),
        ),
      multiSet(pairs: [string, string][], done: Done) {
        for (const [key, text] of pairs) device.storage[key] = text
        callBack(done)
      },
      multiRemove(keys: string[], done: Done) {
        for (const key of keys) delete device.storage[key]
        callBack(done)
      },
    },
    // The user takes the day that the dialog offers.
    RNCDatePicker: {
      open: ({ value }: { value: number }) => ({ action: 'dateSetAction', timestamp: value, utcOffset: 0 }),
    },
    // Whatever the user does.
    RNShare: { open: () => ({ success: false, message: 'CANCELED' }) },
    RNGestureHandlerModule: { installUIRuntimeBindings: () => true, createGestureHandler: () => true },
    ReanimatedModule: { installTurboModule: () => true },
  }
}
