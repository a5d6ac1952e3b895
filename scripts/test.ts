/** Runs all checks, or only the parts named: `npm test`, `npm test lint types`. */
import { rmSync } from 'node:fs'
import { join } from 'node:path'

import { buildPreview, findChromium, root, run } from './tools.ts'
import { buildBundle } from '../handset/support/builds.ts'

const androidBundle = join(root, '.cache/android')

const parts: Record<string, () => Promise<number>> = {
  format: () => run('prettier', ['--check', '--log-level', 'warn', '.']),
  lint: () => run('eslint', ['.', '--max-warnings', '0', '--cache', '--cache-location', '.cache/eslint']),
  types: () => run('tsc', ['--noEmit']),
  imports: () => run('node', ['scripts/check-imports.ts']),
  unit: () => run('jest', ['--silent']),
  android: async () => {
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
    const CHROMIUM = findChromium()
    await buildPreview()
    return run('node', ['--test', '--test-concurrency=4', 'e2e/*/*.test.ts'], { CHROMIUM })
  },
}

const wanted = process.argv.slice(2)
const unknown = wanted.filter((name) => !(name in parts))
if (unknown.length) {
  console.error(`Unknown: ${unknown.join(', ')}. The parts are ${Object.keys(parts).join(', ')}.`)
  process.exit(2)
}

const failed: string[] = []
for (const [name, check] of Object.entries(parts)) {
  if (wanted.length && !wanted.includes(name)) continue
  console.log(`\n— ${name}`)
  const started = performance.now()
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
