import { randomFillSync, randomUUID } from 'node:crypto'
import { setTimeout as sleep } from 'node:timers/promises'

import { link, type Natives, type Surroundings } from './link.ts'
import { expoModules } from './linked.ts'
import { bundler } from './network.ts'

type Listener = (...args: unknown[]) => void

const listeners = new WeakMap<object, Record<string, Set<Listener>>>()

function listenersOf(emitter: object, event: string): Set<Listener> {
  const all = listeners.get(emitter) ?? {}
  listeners.set(emitter, all)
  return (all[event] ??= new Set())
}

class Emitter {
  addListener(event: string, listener: Listener) {
    listenersOf(this, event).add(listener)
    return { remove: () => this.removeListener(event, listener) }
  }
  removeListener(event: string, listener: Listener) {
    listenersOf(this, event).delete(listener)
  }
  removeAllListeners(event: string) {
    listenersOf(this, event).clear()
  }
  emit(event: string, ...args: unknown[]) {
    for (const listener of listenersOf(this, event)) listener(...args)
  }
}

/** The libraries derive from the native classes with plain functions, which cannot call a class. */
const nativeClass = () => Object.assign(function () {}, { prototype: Object.create(Emitter.prototype) })

const granted = {
  status: 'granted',
  granted: true,
  canAskAgain: true,
  expires: 'never',
  android: { importance: 3 },
}

function fileSystem({ device: { files } }: Surroundings) {
  const isDirectory = (uri: string) =>
    Object.keys(files).some((file) => file.startsWith(uri.replace(/\/?$/, '/')))
  class Path {
    uri: string
    constructor(uri: string) {
      this.uri = uri
    }
    validatePath() {}
    create() {}
    async write(text: string) {
      files[this.uri] = text
    }
    listAsRecords() {
      const within = Object.keys(files).filter((file) => file.startsWith(this.uri))
      const names = new Set(within.map((file) => file.slice(this.uri.length).split('/')[0]))
      return [...names].map((name) => ({ isDirectory: true, uri: `${this.uri}${name}/` }))
    }
    delete() {
      for (const file of Object.keys(files)) if (file.startsWith(this.uri)) delete files[file]
    }
  }
  return {
    FileSystemFile: Path,
    FileSystemDirectory: Path,
    cacheDirectory: 'file:///cache/',
    documentDirectory: 'file:///files/',
    info: (uri: string) => ({ exists: uri in files || isDirectory(uri), isDirectory: isDirectory(uri) }),
  }
}

function answers(surroundings: Surroundings): Natives {
  const { build, device, engine, startLink, startTap } = surroundings
  const fonts: string[] = []
  let secret: string | undefined
  let promptHangs = false
  function copy(text: string) {
    device.clipboard = text
    return true
  }

  return {
    ExponentConstants: { manifest: JSON.stringify(build.config), executionEnvironment: 'bare' },
    ExpoApplication: {
      nativeApplicationVersion: build.config.version,
      nativeBuildVersion: String(build.config.android?.versionCode),
      applicationId: build.config.android?.package,
    },
    ExpoDevice: {
      brand: 'google',
      modelName: 'Pixel 8',
      osName: 'Android',
      osVersion: '15',
      platformApiLevel: 35,
    },
    ExpoLocalization: { getLocales: () => [{ languageTag: 'en-US', textDirection: 'ltr' }] },
    ExpoLinking: { getLinkingURL: () => startLink },
    ExpoUpdates: {
      isEnabled: Boolean(build.config.updates?.url),
      checkForUpdateAsync: () => ({ isAvailable: device.update }),
      fetchUpdateAsync: () => sleep(device.downloadTime, { isNew: true }),
    },
    ExpoAsset: { downloadAsync: (url: string) => `file:///cache/${url.split('/').pop()}` },
    ExpoFontLoader: { getLoadedFonts: () => fonts, loadAsync: (name: string) => void fonts.push(name) },
    ExpoCrypto: { randomUUID, getRandomValues: randomFillSync },
    ExpoCryptoAES: { EncryptionKey: class {}, SealedData: class {} },
    ExpoSecureStore: {
      getValueWithKeyAsync: (key: string) => device.secureStorage[key],
      setValueWithKeyAsync: (text: string, key: string) => void (device.secureStorage[key] = text),
      deleteValueWithKeyAsync: (key: string) => void delete device.secureStorage[key],
    },
    ExpoLocalAuthentication: {
      hasHardwareAsync: () => Boolean(device.finger),
      isEnrolledAsync: () => Boolean(device.finger),
      getEnrolledLevelAsync: () => (device.finger ? 3 : 0),
      supportedAuthenticationTypesAsync: () => (device.finger ? [1] : []),
      // Behind another app a prompt neither opens nor answers, nor does one whose window has closed. Until it is
      // cancelled the library refuses every other one.
      authenticateAsync() {
        if (promptHangs) return { success: false, error: 'app_cancel' }
        promptHangs = !device.inFront || device.finger === 'awaited'
        return promptHangs ? new Promise(() => {}) : { success: device.finger === 'accepted' }
      },
      cancelAuthenticate: () => void (promptHangs = false),
    },
    ExpoClipboard: { getStringAsync: () => device.clipboard, setStringAsync: copy },
    SecureClipboard: {
      setStringAsync: (text: string) => copy((secret = text)),
      clearPendingAsync: () => void (device.clipboard === secret && copy('')),
      cancelPendingAsync: () => void (secret = undefined),
    },
    ExpoStoreReview: { isAvailableAsync: () => true },
    ExpoCamera: { requestCameraPermissionsAsync: () => granted },
    ExpoWebBrowser: {
      openBrowserAsync() {
        engine.emit('appStateDidChange', { app_state: 'background' })
        return { type: 'opened' }
      },
    },
    ExpoNotificationPermissionsModule: {
      getPermissionsAsync: () => granted,
      requestPermissionsAsync: () => granted,
    },
    // The launcher shows no numbers, like that of many phones. Even so a 0 clears the notifications.
    ExpoBadgeModule: {
      getBadgeCountAsync: () => 0,
      setBadgeCountAsync(count: number) {
        if (count === 0) device.notices = []
        return count === 0
      },
    },
    ExpoNotificationsEmitter: {
      getLastNotificationResponse: () =>
        startTap && { notification: { request: { identifier: 'start', content: { data: startTap } } } },
    },
    ExpoNotificationPresenter: {
      getPresentedNotificationsAsync: () => [],
      dismissAllNotificationsAsync: () => void (device.notices = []),
    },
    FileSystem: fileSystem(surroundings),
    // Only the outside services use `fetch`.
    ExpoFetchModule: {
      NativeResponse: nativeClass(),
      NativeRequest: class {
        async start(url: string, _: object, body?: Uint8Array) {
          if (!url.startsWith(bundler)) {
            device.outside.push(new URL(url).host)
            device.reports.push(new TextDecoder().decode(body))
          }
          throw new Error('Unable to resolve host')
        }
        cancel() {}
      },
    },
  }
}

/** The global `expo`, with every module of the Expo kind that is linked. */
export function expoNatives(surroundings: Surroundings) {
  const natives = answers(surroundings)
  const modules = [...expoModules].map(
    ([name, module]) =>
      [name, Object.assign(new Emitter(), link(surroundings, name, module, natives))] as const,
  )
  return {
    EventEmitter: nativeClass(),
    NativeModule: nativeClass(),
    SharedRef: nativeClass(),
    SharedObject: nativeClass(),
    uuidv4: randomUUID,
    modules: Object.fromEntries(modules),
    getViewConfig(name: string) {
      const { props = [], events = [] } = expoModules.get(name) ?? {}
      const direct = events.map((event) => [event.replace('on', 'top'), { registrationName: event }])
      return {
        validAttributes: Object.fromEntries(props.map((prop) => [prop, true])),
        directEventTypes: Object.fromEntries(direct),
      }
    },
  }
}
