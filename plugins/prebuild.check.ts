import assert from 'node:assert/strict'
import { execFile } from 'node:child_process'
import { cp, mkdtemp, readFile, rm, symlink, writeFile } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join, relative } from 'node:path'
import { after, before, test } from 'node:test'
import { promisify } from 'node:util'

const run = promisify(execFile)
const root = join(import.meta.dirname, '..')
const notNeeded = /^(node_modules|android|dist|e2e|handset|src|\..*)(\/|$)/

let project = ''

before(async () => {
  project = await mkdtemp(join(tmpdir(), 'prebuild-'))
  await cp(root, project, { recursive: true, filter: (path) => !notNeeded.test(relative(root, path)) })
  await symlink(join(root, 'node_modules'), join(project, 'node_modules'))
})

after(() => rm(project, { recursive: true, force: true }))

/** Writes the Android project, anew by default, with these settings only; gives the way to read its files. */
async function prebuild(settings: Record<string, string>, { clean = true } = {}) {
  const others = Object.keys(process.env).filter((name) => /^(VELMO|SENTRY)_/.test(name))
  const unset = Object.fromEntries(others.map((name) => [name, undefined]))
  const env = { ...process.env, ...unset, ...settings, CI: '1', EXPO_NO_TELEMETRY: '1' }
  const expo = join(root, 'node_modules/expo/bin/cli')
  const options = { cwd: project, env }
  const args = ['prebuild', '--platform', 'android', '--no-install', ...(clean ? ['--clean'] : [])]
  await run(process.execPath, [expo, ...args], options)
  return (path: string) => readFile(join(project, 'android', path), 'utf8')
}

const manifest = 'app/src/main/AndroidManifest.xml'
const activity = 'app/src/main/java/com/velmo/app/MainActivity.kt'
const application = 'app/src/main/java/com/velmo/app/MainApplication.kt'

test(
  'a release has its number, its key and every service that has settings',
  { timeout: 180_000 },
  async () => {
    const googleServices = join(project, 'services-of-the-deployment.json')
    await writeFile(googleServices, '{"client":[]}')
    const read = await prebuild({
      VELMO_PROD: '1',
      VELMO_API_URL: 'https://service.example',
      VELMO_VERSION_CODE: '42',
      VELMO_GOOGLE_SERVICES_FILE: googleServices,
      VELMO_INTERCOM_APP_ID: 'chat-app',
      VELMO_INTERCOM_ANDROID_KEY: 'android_sdk-key',
      VELMO_SENTRY_ORG: 'velmo',
      VELMO_SENTRY_PROJECT: 'phone',
    })

    const expected: [file: string, content: RegExp][] = [
      ['app/google-services.json', /^\{"client":\[\]\}$/],
      ['app/build.gradle', /com\.google\.gms\.google-services/],
      ['app/build.gradle', /com\.google\.firebase\.crashlytics/],
      ['app/build.gradle', /com\.google\.firebase\.firebase-perf/],
      ['app/build.gradle', /sentry\.gradle/],
      ['app/build.gradle', /versionCode 42\b/],
      ['app/build.gradle', /signingConfigs\.debug[^]*\? signingConfigs\.upload : null/],
      [application, /IntercomModule\.initialize\(this, "android_sdk-key", "chat-app"\)/],
      [manifest, /messaging\.default_notification_channel_id" android:value="default-channel-id"/],
      [manifest, /tools:replace="android:fullBackupContent,android:dataExtractionRules"/],
      ['app/src/main/res/xml/data_extraction_rules.xml', /exclude domain="sharedpref" path="SecureStore"/],
      ['gradle.properties', /maven\.sumsub\.com/],
      ['app/proguard-rules.pro', /^-keep class com\.sumsub\..*SNSSDKState/m],
    ]
    for (const [file, content] of expected) assert.match(await read(file), content, file)
  },
)

test('a service without its settings stays out', { timeout: 180_000 }, async () => {
  const read = await prebuild({})
  assert.doesNotMatch(await read('app/build.gradle'), /google-services|crashlytics|firebase-perf|sentry/)
  assert.doesNotMatch(await read(application), /IntercomModule/)
})

test('what we add is there once, also when the project is written over', { timeout: 180_000 }, async () => {
  const first = await prebuild({}).then((read) => read(activity))
  const read = await prebuild({}, { clean: false })
  const code = await read(activity)
  assert.equal(code, first)
  const additions = [
    /fun onCreate\(savedInstanceState: Bundle\?\) \{[^}]*LAUNCHED_FROM_HISTORY[^}]*super\.onCreate\(null\)/g,
    /addBeforeDestroyListener\(beforeRestart\)/g,
    /fun onDestroy\(\)/g,
    /fun onNewIntent\(intent: Intent\)/g,
    /import android\.content\.Intent\n/g,
    /import expo\.modules\.notifications\.service\.delegates\.ExpoNotificationLifecycleListener\n/g,
  ]
  assert.deepEqual(
    additions.map((addition) => code.match(addition)?.length),
    additions.map(() => 1),
  )

  // The identity check may ask for the microphone, and the chat on older phones for the pictures.
  const permissions = await read(manifest)
  assert.doesNotMatch(permissions, /RECORD_AUDIO/)
  assert.match(permissions, /READ_EXTERNAL_STORAGE" android:maxSdkVersion="32"/)
})
