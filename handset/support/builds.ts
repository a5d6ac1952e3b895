import { execFile, execFileSync } from 'node:child_process'
import { join } from 'node:path'
import { promisify } from 'node:util'

import type { ExpoConfig } from 'expo/config'

import { ownCache, root } from '../../scripts/tools.ts'

const floor = join(root, 'bench/floor')
const expo = join(root, 'node_modules/expo/bin/cli')

const production = { VELMO_PROD: '1', VELMO_API_URL: 'https://service.example' }
const keys = {
  VELMO_AMPLITUDE_API_KEY: 'key',
  VELMO_APPSFLYER_DEV_KEY: 'key',
  VELMO_APPSFLYER_URL: 'https://links.example',
  VELMO_APPSFLYER_PREFIX: 'go',
  VELMO_CAPTCHA_SITE_KEY: 'key',
  VELMO_GOOGLE_OAUTH_WEB_CLIENT_ID: 'key',
  VELMO_GOOGLE_SERVICES_FILE: 'google-services.json',
  VELMO_INTERCOM_APP_ID: 'chat',
  VELMO_INTERCOM_ANDROID_KEY: 'key',
  VELMO_SENTRY_DSN: 'https://key@errors.example/1',
  VELMO_UPDATES_URL: 'https://updates.example',
}

/** Android reads the settings from the package, not from the script: builds that differ in them share a bundle. */
const builds = {
  development: { bundle: 'debug', settings: {} },
  'production without keys': { bundle: 'release', settings: production },
  production: { bundle: 'release', settings: { ...production, ...keys } },
  'empty app': { bundle: 'floor', settings: {} },
} as const

export type BuildName = keyof typeof builds
type Bundle = (typeof builds)[BuildName]['bundle']

export interface Build {
  /** Path of the script. */
  bundle: string
  debug: boolean
  config: ExpoConfig
  /** Whether the Android project is written with this config plugin. */
  has(plugin: string): boolean
}

const pathOf = (bundle: Bundle) => join(root, `.cache/handset/${bundle}.js`)
const projectOf = (bundle: Bundle) => (bundle === 'floor' ? floor : root)

/** Bundles the script as Gradle does, short of the step to bytecode. A warning counts as a failure. */
export async function buildBundle(bundle: Bundle): Promise<void> {
  console.log(`Bundling for the handset: ${bundle} …`)
  const entry = bundle === 'floor' ? join(root, 'node_modules/expo-router/entry.js') : 'index.ts'
  const options = `--platform android --minify false --max-workers 3 --dev ${bundle === 'debug'}`.split(' ')
  const { stdout, stderr } = await promisify(execFile)(
    process.execPath,
    [expo, 'export:embed', ...options, '--entry-file', entry, '--bundle-output', pathOf(bundle)],
    {
      cwd: projectOf(bundle),
      env: { ...process.env, CI: '1', ...(bundle === 'floor' && ownCache('floor')) },
    },
  )
  if (/\bWARN\b/.test(stdout + stderr)) throw new Error(`The bundler warns:\n${stdout}${stderr}`)
}

const configs = new Map<BuildName, string>()

/** A build with its own settings only, whatever the machine's are. */
export function describeBuild(name: BuildName): Build {
  const { bundle, settings } = builds[name]
  const text =
    configs.get(name) ??
    execFileSync(process.execPath, [expo, 'config', '--type', 'public', '--json'], {
      cwd: projectOf(bundle),
      env: { NODE_ENV: 'production', PATH: process.env.PATH, ...settings },
      encoding: 'utf8',
    })
  configs.set(name, text)
  const config: ExpoConfig = JSON.parse(text)
  return {
    bundle: pathOf(bundle),
    debug: bundle === 'debug',
    config,
    has: (plugin) => (config.plugins ?? []).flat().includes(plugin),
  }
}
