// Runs scripts/NAME.ts with the project's own Node, after installing what is missing.
// Plain JavaScript without dependencies: it is the first thing that runs on a fresh machine.
import { spawn } from 'node:child_process'
import { existsSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'

const OLDEST_NODE = 20

if (parseInt(process.versions.node) < OLDEST_NODE) {
  console.error(`Velmo needs Node.js ${OLDEST_NODE} or newer. This is ${process.versions.node}.`)
  process.exit(1)
}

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

const parent = process.ppid

/** Gives the exit code. Whoever ends this script ends the command, too. */
function run(command, args, env) {
  return new Promise((done) => {
    const child = spawn(command, args, { cwd: root, stdio: 'inherit', env })
    const end = () => child.kill()
    process.on('SIGTERM', end)
    // npm hands a signal only to its shell, which goes without telling anybody.
    setInterval(() => process.ppid !== parent && end(), 500).unref()
    child.on('error', (error) => {
      console.error(error.message)
      done(1)
    })
    child.on('exit', (code) => {
      process.off('SIGTERM', end)
      done(code ?? 1)
    })
  })
}

if (!isInstalled()) {
  console.log('Installing packages …')
  // The error-reporting service's upload tool is only needed for store builds, which fetch it themselves.
  const env = { ...process.env, SENTRYCLI_SKIP_DOWNLOAD: '1' }
  const status = await run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], env)
  if (status !== 0) process.exit(status)
}

const bin = join(root, 'node_modules/.bin')
const env = { ...process.env, PATH: `${bin}:${process.env.PATH}` }
process.exit(await run(join(bin, 'node'), [join(root, `scripts/${name}.ts`), ...rest], env))
