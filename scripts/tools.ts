import { spawn, spawnSync } from 'node:child_process'
import { createHash } from 'node:crypto'
import { existsSync, mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs'
import { join, resolve } from 'node:path'

export const root = resolve(import.meta.dirname, '..')

process.once('SIGTERM', () => process.exit(143))

/** Runs a command in the project folder, shows what it prints, and gives its exit code. */
export function run(
  command: string,
  args: string[],
  env: Record<string, string> = {},
  cwd = root,
): Promise<number> {
  return new Promise((done) => {
    const child = spawn(command, args, { cwd, stdio: 'inherit', env: { ...process.env, ...env } })
    const end = () => child.kill()
    process.once('exit', end)
    child.on('error', (error) => {
      console.error(error.message)
      done(1)
    })
    child.on('exit', (code) => {
      process.off('exit', end)
      done(code ?? 1)
    })
  })
}

function filesBelow(path: string): string[] {
  if (!existsSync(path)) return []
  if (statSync(path).isFile()) return [path]
  return readdirSync(path)
    .sort()
    .flatMap((name) => filesBelow(join(path, name)))
}

/** Built into the bundle as it is, and cached by the bundler without looking at it again. */
const settingsFiles = [
  'app.config.ts',
  'deployment.ts',
  'sandbox/cards/keys.ts',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
]
const sources = ['src', 'assets', 'public', 'index.ts']

function fingerprint(paths: string[], more = ''): string {
  const hash = createHash('sha256').update(more)
  for (const file of paths.flatMap((path) => filesBelow(resolve(root, path)))) {
    if (!/\.test\.tsx?$/.test(file)) hash.update(file).update(readFileSync(file))
  }
  return hash.digest('hex')
}

/** Changes with every setting, and with the files given. */
export function settingsFingerprint(files: (string | undefined)[] = []): string {
  const environment = Object.entries(process.env).filter(([name]) => name.startsWith('VELMO_'))
  const paths = [...settingsFiles, ...files.flatMap((file) => file || [])]
  return fingerprint(paths, JSON.stringify(environment.sort()))
}

interface BrowserBuild {
  /** Shown while it is being built. */
  name: string
  /** Where the bundle goes. */
  folder: string
  sources: string[]
  /** The project, when it is not ours. */
  project?: string
  env?: Record<string, string>
}

/** Builds a bundle for the browser unless it is up to date. */
async function buildForBrowser({
  name,
  folder,
  sources,
  project = root,
  env = {},
}: BrowserBuild): Promise<void> {
  const stampFile = join(root, folder, '.built')
  const settings = settingsFingerprint()
  const stamp = `${settings} ${fingerprint(sources)}`
  const built = existsSync(stampFile) ? readFileSync(stampFile, 'utf8') : ''
  if (built === stamp) return

  console.log(`Building ${name} …`)
  const clear = built.startsWith(settings) ? [] : ['--clear']
  const build = ['export', '--platform', 'web', '--output-dir', join(root, folder), ...clear]
  if ((await run('expo', build, { CI: '1', ...env }, project)) !== 0)
    throw new Error(`It was not possible to build ${name}.`)
  writeFileSync(stampFile, stamp)
}

export const buildPreview = () => buildForBrowser({ name: 'the browser preview', folder: 'dist', sources })

/** A cache of its own: the bundler would take parts of one app for those of the other. */
export function ownCache(name: string): Record<string, string> {
  const TMPDIR = join(root, '.cache', name)
  mkdirSync(TMPDIR, { recursive: true })
  return { TMPDIR }
}

/** An app on the same framework that shows one word. */
export const buildFloor = () =>
  buildForBrowser({
    name: 'the empty app',
    folder: 'bench/floor/dist',
    sources: ['bench/floor/src', 'bench/floor/app.json'],
    project: join(root, 'bench/floor'),
    env: ownCache('floor'),
  })

/** The path of a Chromium: the setting CHROMIUM, one on the PATH, or a new one where it may be installed. */
export function findChromium(): string {
  const onPath = () =>
    ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']
      .map((name) => spawnSync('which', [name], { encoding: 'utf8' }).stdout.trim())
      .find(Boolean)
  const found = process.env.CHROMIUM || onPath()
  if (found) return found
  if (process.getuid?.() === 0 && existsSync('/etc/debian_version')) {
    console.log('Installing Chromium …')
    const quiet = { stdio: ['ignore', 'ignore', 'inherit'] as ['ignore', 'ignore', 'inherit'] }
    spawnSync('apt-get', ['update', '-qq'], quiet)
    spawnSync('apt-get', ['install', '-y', '-qq', 'chromium', 'fonts-noto-cjk'], {
      ...quiet,
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    })
    const installed = onPath()
    if (installed) return installed
  }
  throw new Error('Chromium is missing: install it, or name its path in the setting CHROMIUM.')
}
