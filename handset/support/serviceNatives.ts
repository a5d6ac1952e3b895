/*
 * Plays the native modules of the outside services: Firebase, Intercom, analytics, Google sign-in
 * and the identity check. Whether the build includes a library decides if the Firebase constants
 * and the chat work or refuse. Remote configuration travels from the sandbox server through
 * `keepRemoteValues` into the phone's storage, from where the next start reads it back.
 */
import type { Device } from './device.ts'
import type { Natives, Surroundings } from './link.ts'
import { constants } from './reactNatives.ts'

/** The library of the remote configuration keeps what it has fetched for the next run. */
export function keepRemoteValues(device: Device, fetched: Record<string, string>) {
  // `{ a: '1' }` becomes `{ a: { value: '1', source: 'remote' } }`. The same shape is stored as
  // JSON and returned, so values just fetched and values read at the next start look alike.
  const entries = Object.entries(fetched).map(([key, value]) => [key, { value, source: 'remote' }] as const)
  const values = Object.fromEntries(entries)
  device.storage.remoteValues = JSON.stringify(values)
  return values
}

/** The libraries of the outside services. Those that the Android project has not set up refuse to work. */
export function serviceNatives({ build, device, engine, server }: Surroundings): Natives {
  const hasFirebase = build.has('@react-native-firebase/app')
  // The check waits inside `getConstants`, so building the table of modules succeeds without
  // Firebase, and the error comes when the constants are asked for.
  const firebase = (values: object) => ({
    getConstants() {
      if (!hasFirebase) throw new Error('Default FirebaseApp is not initialized in this process')
      return values
    },
  })
  const options = { appId: 'a', apiKey: 'k', projectId: 'p', messagingSenderId: '1' }

  // `getConstants` and `remoteAnswer` share this one object. A fetch replaces its `values` in
  // place, so later answers carry them as well.
  const remote = {
    values: JSON.parse(device.storage.remoteValues ?? '{}'),
    lastFetchStatus: 'success',
    lastFetchTime: 0,
    fetchTimeout: 60,
    minimumFetchInterval: 0,
  }
  const remoteAnswer = () => ({ result: true, constants: remote })

  // Belongs to one call of `serviceNatives`, so the chat user is forgotten at the next start,
  // unlike what lies in `device.storage`.
  let chatUser = false
  // The outer call makes a table entry and the inner function runs at each native call. Without
  // the library in the build, `act` is skipped, a problem is noted and the answer is false;
  // nothing is thrown.
  const chat =
    (act: () => boolean = () => true) =>
    () => {
      if (build.has('@intercom/intercom-react-native')) return act()
      device.problems.push('The support chat is called, but MainApplication never sets it up')
      return false
    }

  return {
    NativeRNFBTurboApp: constants({
      NATIVE_FIREBASE_APPS: hasFirebase ? [{ appConfig: { name: '[DEFAULT]' }, options }] : [],
      FIREBASE_RAW_JSON: '{}',
    }),
    NativeRNFBTurboMessaging: { ...firebase({ isAutoInitEnabled: true }), getToken: () => 'push-token' },
    NativeRNFBTurboPerf: firebase({ isPerformanceCollectionEnabled: true, isInstrumentationEnabled: true }),
    NativeRNFBTurboConfig: {
      ...firebase(remote),
      activate: remoteAnswer,
      setDefaults: remoteAnswer,
      setConfigSettings: remoteAnswer,
      async fetchAndActivate() {
        const headers = { Cookie: `world=${server.world}` }
        const answer = await fetch(`${server.url}/sandbox/remote-configuration`, { headers })
        // Updates the shared object and the stored copy before answering, so the app gets the new
        // values with this very answer.
        remote.values = keepRemoteValues(device, await answer.json())
        return remoteAnswer()
      },
    },
    IntercomModule: {
      isUserLoggedIn: chat(() => chatUser),
      loginUnidentifiedUser: chat(() => (chatUser = true)),
      loginUserWithUserAttributes: chat(() => (chatUser = true)),
      logout: chat(() => (chatUser = false)),
      updateUser: chat(),
      setInAppMessageVisibility: chat(),
      presentIntercomSpace: chat(),
    },
    AmplitudeReactNative: {
      getApplicationContext: () => ({}),
      getLegacySessionData: () => ({}),
      getLegacyEvents: () => [],
    },
    AmplitudeReactNativeConnectivity: { getNetworkConnectivityStatus: () => ({ isConnected: true }) },
    RNAppsFlyer: {
      getAppsFlyerUID: (done: (error: null, id: string) => void) =>
        void engine.later(() => done(null, 'install-1')),
    },
    RNGoogleSignin: {
      playServicesAvailable: () => true,
      hasPreviousSignIn: () => false,
      signIn: () => ({ idToken: 'google-fred', user: { email: 'fred@example.com' } }),
    },
    // The user leaves the identity check by the Home button: it never answers.
    SNSMobileSDKModule: {
      launch() {
        engine.emit('appStateDidChange', { app_state: 'background' })
        return new Promise(() => {})
      },
    },
  }
}
