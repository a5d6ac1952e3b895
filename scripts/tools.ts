import { spawn, spawnSync } from 'node:child_process'
import { createHash } from 'node:crypto'
import { existsSync, mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs'
import { join, resolve } from 'node:path'

export const root = resolve(import.meta.dirname, '..')

/** Runs a command in the project folder, shows what it prints, and gives its exit code. */
export function run(
  command: string,
  args: string[],
  env: Record<string, string> = {},
  cwd = root,
): Promise<number> {
  return new Promise((done) => {
    const child = spawn(command, args, { cwd, stdio: 'inherit', env: { ...process.env, ...env } })
    child.on('error', (error) => {
      console.error(error.message)
      done(1)
    })
    child.on('exit', (code) => done(code ?? 1))
  })
}

function filesBelow(path: string): string[] {
  if (!existsSync(path)) return []
  if (statSync(path).isFile()) return [path]
  return readdirSync(path)
    .sort()
    .flatMap((name) => filesBelow(join(path, name)))
}

const inputs = [
  'src',
  'assets',
  'public',
  'index.ts',
  'app.config.ts',
  'deployment.ts',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
]

/** A fingerprint of all that the browser preview is made of, the build settings included. */
function previewFingerprint(): string {
  const hash = createHash('sha256')
  for (const file of inputs.flatMap((name) => filesBelow(join(root, name)))) {
    if (/\.test\.tsx?$/.test(file)) continue
    hash.update(file).update(readFileSync(file))
  }
  const settings = Object.entries(process.env).filter(([name]) => name.startsWith('VELMO_'))
  return hash.update(JSON.stringify(settings.sort())).digest('hex')
}

/** Builds the browser preview into `dist` unless it is up to date. */
export async function buildPreview(): Promise<void> {
  const stamp = join(root, 'dist/.built')
  const fingerprint = previewFingerprint()
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === fingerprint) return
  console.log('Building the browser preview …')
  const code = await run('expo', ['export', '--platform', 'web', '--output-dir', 'dist', '--clear'], {
    CI: '1',
  })
  if (code !== 0) throw new Error('The browser preview could not be built.')
  mkdirSync(join(root, 'dist'), { recursive: true })
  writeFileSync(stamp, fingerprint)
}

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
