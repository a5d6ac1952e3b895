/**
 * Runs all checks, or only the parts named: `npm test`, `npm test lint types`. Further words choose among the
 * journeys: `npm test journeys withdrawal`.
 */
import { globSync, readFileSync, rmSync } from 'node:fs'
import { join } from 'node:path'

import { buildPreview, findChromium, root, run } from './tools.ts'
import { buildBundle } from '../handset/support/builds.ts'

const androidBundle = join(root, '.cache/android')

/** What Node is told to run the journeys with these words in their file's path, or else in their own name. */
function choose(words: string): string[] {
  // Without further words the text is empty, which each path contains, so all journeys run.
  // Several words are joined by spaces and sought as one phrase.
  const files = globSync('e2e/*/*.test.ts', { cwd: root })
  const byPath = files.filter((file) => file.includes(words))
  if (byPath.length) return byPath
  // Finds the words anywhere in a file; the name pattern then narrows the run to the tests named
  // so. They are escaped because Node reads the pattern as a regular expression.
  const byName = files.filter((file) => readFileSync(join(root, file), 'utf8').includes(words))
  if (byName.length === 0) throw new Error(`No journey is called "${words}".`)
  return [`--test-name-pattern=${RegExp.escape(words)}`, ...byName]
}

/**
 * The keys are both the words accepted on the command line and the order in which the parts run.
 */
const parts: Record<string, () => Promise<number>> = {
  format: () => run('prettier', ['--check', '--log-level', 'warn', '.']),
  lint: () => run('eslint', ['.', '--max-warnings', '0', '--cache', '--cache-location', '.cache/eslint']),
  types: () => run('tsc', ['--noEmit']),
  imports: () => run('node', ['scripts/check-imports.ts']),
  unit: () => run('jest', ['--silent']),
  android: async () => {
    // Removes the last export, so that none of its files remain among the new ones.
    rmSync(androidBundle, { recursive: true, force: true })
    return run('expo', ['export', '--platform', 'android', '--output-dir', androidBundle], { CI: '1' })
  },
  handset: async () => {
    await buildBundle('debug')
    await buildBundle('release')
    return run('node', ['--test', '--test-concurrency=4', 'handset/*.test.ts'])
  },
  prebuild: () => run('node', ['--test', 'plugins/prebuild.check.ts']),
  preview: async () => {
    await buildPreview()
    return 0
  },
  journeys: async () => {
    // Chosen before the build, so that a word matching no journey fails at once. `others` is
    // declared further down, but is set by the time this is called.
    const chosen = choose(others.join(' '))
    const CHROMIUM = findChromium()
    await buildPreview()
    // "yes" only in a run of all journeys. Otherwise the empty text replaces any inherited value,
    // since `run` lays these settings over the environment.
    const env = { CHROMIUM, SECOND_TRY: others.length ? '' : 'yes' }
    return run('node', ['--test', '--test-concurrency=4', ...chosen], env)
  },
}

const words = process.argv.slice(2)
const wanted = words.filter((word) => word in parts)
const others = words.filter((word) => !(word in parts))
// A mistyped part, as in `npm test lnt`, ends here with code 2, before anything runs. Beside
// `journeys` the same word is taken as a search for journeys.
if (others.length && !wanted.includes('journeys')) {
  console.error(`Unknown: ${others.join(', ')}. The parts are ${Object.keys(parts).join(', ')}.`)
  process.exit(2)
}

const failed: string[] = []
for (const [name, check] of Object.entries(parts)) {
  // With no part named, all of them run.
  if (wanted.length && !wanted.includes(name)) continue
  console.log(`\n— ${name}`)
  const started = performance.now()
  // A part that throws, as when a build is not possible, counts as failed, and the following parts
  // still run.
  const code = await check().catch((error: Error) => {
    console.error(error.message)
    return 1
  })
  console.log(
    `  ${name}: ${code === 0 ? 'good' : 'FAILED'}, ${Math.round((performance.now() - started) / 1000)} s`,
  )
  if (code !== 0) failed.push(name)
}
if (failed.length) console.error(`\nFailed: ${failed.join(', ')}`)
process.exit(failed.length ? 1 : 0)
