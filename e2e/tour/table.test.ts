import assert from 'node:assert/strict'
import { globSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { test } from 'node:test'

import { nameOf } from './screen.ts'
import { screens, visitors } from './screens.ts'

const folder = join(import.meta.dirname, '../../src/routes')
const files = globSync('**/*.tsx', { cwd: folder })

test('the tour knows every route, and no other', () => {
  const routes = files
    .filter((file) => !file.endsWith('_layout.tsx'))
    .map((file) => file.replace(/\(\w+\)\/|(\/index)?\.tsx$/g, ''))
  assert.deepEqual([...new Set(screens.map(({ route }) => route))].sort(), routes.sort())
  assert.equal(new Set(screens.map(nameOf)).size, screens.length, 'Two entries have one name')
})

test('only a path without a route is not found', () => {
  const notFound = files.filter((file) => readFileSync(join(folder, file), 'utf8').includes('NotFoundScreen'))
  assert.deepEqual(notFound, ['+not-found.tsx'])
})

test('every user of the table is on a tour', () => {
  const tours = globSync(join(import.meta.dirname, '*.test.ts')).map((file) => readFileSync(file, 'utf8'))
  const touring = tours.flatMap((source) => /^tour\((.*)\)/m.exec(source)?.[1]?.match(/\w+/g) ?? [])
  assert.deepEqual(touring.sort(), visitors.toSorted())
})
