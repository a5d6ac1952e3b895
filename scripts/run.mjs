// Runs scripts/NAME.ts with the project's own Node, after installing what is missing.
// Plain JavaScript without dependencies: it is the first thing that runs on a fresh machine.
import { spawnSync } from 'node:child_process'
import { existsSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'

const root = fileURLToPath(new URL('..', import.meta.url))
const [name, ...rest] = process.argv.slice(2)

function packagesOf(lock) {
  const path = join(root, lock)
  return existsSync(path) ? JSON.parse(readFileSync(path, 'utf8')).packages : {}
}

/** True when every package of the lock file that this machine needs stands in node_modules at that version. */
function isInstalled() {
  const installed = packagesOf('node_modules/.package-lock.json')
  return Object.entries(packagesOf('package-lock.json')).every(
    ([path, wanted]) =>
      path === '' || wanted.optional || wanted.peer || installed[path]?.version === wanted.version,
  )
}

function run(command, args, env) {
  const { status, error } = spawnSync(command, args, { cwd: root, stdio: 'inherit', env })
  if (error) console.error(error.message)
  return status ?? 1
}

if (!isInstalled()) {
  console.log('Installing packages …')
  // The error-reporting service's upload tool is only needed for store builds, which fetch it themselves.
  const env = { ...process.env, SENTRYCLI_SKIP_DOWNLOAD: '1' }
  const status = run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], env)
  if (status !== 0) process.exit(status)
}

const bin = join(root, 'node_modules/.bin')
const env = { ...process.env, PATH: `${bin}:${process.env.PATH}` }
process.exit(run(join(bin, 'node'), [join(root, `scripts/${name}.ts`), ...rest], env))
