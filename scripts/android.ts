/** Builds the app with the Android SDK and starts it on the connected phone or emulator, beside the sandbox. */
import { execFileSync } from 'node:child_process'
import { existsSync, readFileSync, writeFileSync } from 'node:fs'
import { homedir } from 'node:os'
import { join } from 'node:path'

import { root, run, settingsFingerprint } from './tools.ts'

function stop(reason: string): never {
  console.error(reason)
  process.exit(1)
}

function findSdk(): string | undefined {
  const named = process.env.ANDROID_HOME || process.env.ANDROID_SDK_ROOT
  const usual = ['Android/Sdk', 'Android/sdk', 'Library/Android/sdk'].map((path) => join(homedir(), path))
  return (named ? [named] : usual).find((sdk) => existsSync(join(sdk, 'platform-tools/adb')))
}

const ANDROID_HOME =
  findSdk() ??
  stop('The Android SDK is missing: install it with its platform tools, or name it in ANDROID_HOME.')
const adb = (...args: string[]) =>
  execFileSync(join(ANDROID_HOME, 'platform-tools/adb'), args, { encoding: 'utf8', stdio: 'pipe' })

const listed = adb('devices')
const devices = listed.match(/^\S+(?=\tdevice\b)/gm) ?? []
if (devices.length === 0) {
  stop(
    listed.includes('unauthorized')
      ? 'The phone does not trust this machine yet: allow USB debugging on its screen.'
      : 'No device: connect a phone with USB debugging switched on, or start an emulator.',
  )
}

if (!process.env.VELMO_API_URL) {
  const port = process.env.PORT || '4000'
  // One that runs already, as that of `npm start`, is shared with the preview.
  const running = await fetch(`http://localhost:${port}/sandbox/remote-configuration`).catch(() => undefined)
  process.env.PROOF_SEED ??= process.env.VELMO_PROOF_SEED || '0'
  if (!running?.ok) await import('../sandbox/server.ts')
  for (const device of devices) adb('-s', device, 'reverse', `tcp:${port}`, `tcp:${port}`)
}

// Expo writes the Android project only where there is none, whatever has changed since.
const stampFile = join(root, 'android/.settings')
const stamp = settingsFingerprint([
  'plugins',
  'firebase.json',
  'assets/brand',
  process.env.VELMO_GOOGLE_SERVICES_FILE,
])
if (!existsSync(stampFile) || readFileSync(stampFile, 'utf8') !== stamp) {
  const code = await run('expo', ['prebuild', '--platform', 'android', '--clean', '--no-install'], {
    CI: '1',
  })
  if (code !== 0) process.exit(code)
  writeFileSync(stampFile, stamp)
}

process.exit(await run('expo', ['run:android', ...process.argv.slice(2)], { ANDROID_HOME }))
