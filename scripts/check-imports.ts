/**
 * Keeps the plan of the house true: a layer uses only what stands before it (types may come from anywhere),
 * a room's data uses none of its screens, no two files import each other in a circle, and stand-ins stay out of
 * the phone's code.
 */
import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs'
import { dirname, join, relative, resolve } from 'node:path'

const root = resolve(import.meta.dirname, '..')
const src = join(root, 'src')

/**
 * The order is the rule: a file may use its own layer and those to the left. `session` may use
 * `core`, but not `ui`.
 */
const layers = ['device', 'i18n', 'core', 'integrations', 'session', 'ui', 'shell', 'features', 'top']
/**
 * These rooms share the rank of `features`, so the layer rule lets them use each other.
 */
const features = ['auth', 'wallet', 'transfers', 'exchange', 'earn', 'borrow', 'card', 'settings', 'home']

interface Import {
  from: string
  to: string
}

/**
 * `src/wallet/data/a.ts` ranks as `features`, 7. A file directly in `src`, an unlisted folder or a
 * path outside `src` ranks as `top`, 8, so that lower layers may not use it.
 */
function layerOf(file: string): number {
  const room = relative(src, file).split('/')[0] ?? ''
  if (features.includes(room)) return layers.indexOf('features')
  const layer = layers.indexOf(room)
  return layer === -1 ? layers.indexOf('top') : layer
}

/** "data" for what a feature knows and asks, "screens" for the rest of its room. */
function partOf(file: string): 'data' | 'screens' | undefined {
  // The room's name is not part of the answer, so data of one room may not use the screens of
  // another either.
  const [room = '', folder] = relative(src, file).split('/')
  if (!features.includes(room)) return undefined
  return folder === 'data' ? 'data' : 'screens'
}

function sources(folder: string): string[] {
  return readdirSync(folder).flatMap((name) => {
    const path = join(folder, name)
    if (statSync(path).isDirectory()) return sources(path)
    // Declaration files are left out, since they hold only types.
    return /\.tsx?$/.test(name) && !/\.d\.ts$/.test(name) ? [path] : []
  })
}

function resolveImport(from: string, specifier: string): string | undefined {
  // `@/core/a` stands for `src/core/a`, and a dot starts from the importing file's folder.
  // Anything else is taken for a package and gives `undefined`.
  const base = specifier.startsWith('@/')
    ? join(src, specifier.slice(2))
    : specifier.startsWith('.')
      ? resolve(dirname(from), specifier)
      : undefined
  if (!base) return undefined
  // The path as written comes first, for imports that name their extension. The check for a file
  // matters where it names a folder: `@/ui` must go on to `src/ui/index.ts`.
  return [base, `${base}.ts`, `${base}.tsx`, join(base, 'index.ts')].find(
    (path) => existsSync(path) && statSync(path).isFile(),
  )
}

/** Imports that remain at run time: `import type` and lists of only `type` names are left out. */
function valueImports(file: string): Import[] {
  const text = readFileSync(file, 'utf8')
  // The names may run over several lines but not past a quote, so a match cannot swallow the next
  // statement. They are optional, for a bare `import './a'`.
  const statements = /^(?:import|export)\s+(?!type\b)(?:([^'"]*?)\s+from\s+)?['"]([^'"]+)['"]/gm
  return [...text.matchAll(statements)].flatMap(([, names = '', specifier = '']) => {
    // Stays `undefined` for anything but a plain list in braces, and such an import counts. `{
    // type A, type B }` is dropped, `{ type A, b }` counts. Blank entries are filtered out because
    // a trailing comma leaves one.
    const list = /^\{([^}]*)\}$/.exec(names.trim())?.[1]
    const onlyTypes = list
      ?.split(',')
      .filter((name) => name.trim())
      .every((name) => /^\s*type\s/.test(name))
    const to = onlyTypes ? undefined : resolveImport(file, specifier)
    return to ? [{ from: file, to }] : []
  })
}

/**
 * Walks the imports in depth. `path` is the chain from the starting file to the current one;
 * `done` holds files whose imports have all been followed, so that one reached by several ways is
 * walked once.
 */
function findCycles(graph: Map<string, string[]>): string[][] {
  const done = new Set<string>()
  const path: string[] = []
  const cycles: string[][] = []
  const visit = (file: string) => {
    const at = path.indexOf(file)
    // With a chain of a, b, c where c imports b, the circle is b, c, b: what led into it is cut
    // off.
    if (at !== -1) return void cycles.push([...path.slice(at), file])
    if (done.has(file)) return
    path.push(file)
    for (const next of graph.get(file) ?? []) visit(next)
    path.pop()
    done.add(file)
  }
  // Starts from each file, as some may be reached from no other.
  for (const file of graph.keys()) visit(file)
  return cycles
}

const files = sources(src)
const isTest = (file: string) => /\.test\.tsx?$/.test(file)
const isStandIn = (file: string) => /\.(web|jest)\.tsx?$/.test(file) || file.includes('/device/preview/')
const name = (file: string) => relative(root, file)
/**
 * Tests may use what they like: their own imports are not looked at, though they count among the
 * files printed at the end.
 */
const imports = files.filter((file) => !isTest(file)).flatMap(valueImports)

/**
 * The rules are applied separately, so one import can appear under several of them.
 */
const faults = [
  ...imports
    .filter(({ from, to }) => layerOf(to) > layerOf(from))
    .map(({ from, to }) => `${name(from)} uses ${name(to)}, which belongs to a higher layer`),
  ...imports
    .filter(({ from, to }) => partOf(from) === 'data' && partOf(to) === 'screens')
    .map(({ from, to }) => `${name(from)} is data and uses ${name(to)}, which belongs to the screens`),
  ...imports
    .filter(({ from, to }) => isStandIn(to) && !isStandIn(from))
    .map(({ from, to }) => `${name(from)} uses the stand-in ${name(to)}`),
  ...findCycles(
    new Map(files.map((file) => [file, imports.filter(({ from }) => from === file).map(({ to }) => to)])),
  ).map((cycle) => `Circle: ${cycle.map(name).join(' → ')}`),
]

for (const fault of faults) console.error(fault)
console.log(`${imports.length} imports in ${files.length} files, ${faults.length} faults`)
// The exit code is what makes the `imports` part of `scripts/test.ts` fail.
process.exit(faults.length ? 1 : 0)
