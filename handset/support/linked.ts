/** What the Android build would contain, read from autolinking and from the libraries' own native sources. */
import { execFileSync } from 'node:child_process'
import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { basename, join } from 'node:path'

import { root } from '../../scripts/tools.ts'

export interface Parameter {
  name: string
  optional: boolean
  typeAnnotation: { type: string }
}

interface Method {
  kind: 'sync' | 'async' | 'event'
  /** Absent where the module declares no types. */
  params?: Parameter[]
}

export interface LinkedModule {
  methods: Record<string, Method>
  /** Of the views that it brings. */
  props?: string[]
  events?: string[]
}

interface Signature {
  params: Parameter[]
  returnTypeAnnotation: { type: string }
}

/** A typed module, as React Native's code generator reads it. */
interface Schema {
  moduleName: string
  excludedPlatforms?: string[]
  spec: {
    /**
     * An optional method carries its signature one level deeper, in the inner `typeAnnotation`;
     * `typedModule` unwraps it.
     */
    methods: { name: string; typeAnnotation: Signature & { typeAnnotation?: Signature } }[]
    eventEmitters: { name: string }[]
  }
}

/**
 * An ES module has no `require` of its own, and both the code generator's parsers and the
 * libraries' package.json files are loaded through it.
 */
const require = createRequire(import.meta.url)
const { FlowParser } = require('@react-native/codegen/lib/parsers/flow/parser')
const { TypeScriptParser } = require('@react-native/codegen/lib/parsers/typescript/parser')

/**
 * Runs the tool synchronously under the current Node binary and parses what it prints. A failing
 * command or output that is not JSON throws, and as the calls below run while this module loads,
 * importing it fails too. `Answer` is a bare assertion about the shape.
 */
function autolinking<Answer>(command: string): Answer {
  const tool = join(root, 'node_modules/.bin/expo-modules-autolinking')
  const args = [tool, command, '-p', 'android', '--json']
  return JSON.parse(execFileSync(process.execPath, args, { cwd: root, encoding: 'utf8' }))
}

/**
 * The pattern and the excluded folder names are tested on the path relative to `folder`, so a
 * library that itself lies in node_modules is still read. Below a `src` folder, `main/java/A.kt`
 * stays and `oldarch/A.kt` is dropped.
 */
function filesBelow(folder: string, pattern: RegExp): string[] {
  if (!existsSync(folder)) return []
  return readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((name) => pattern.test(name) && !/(^|\/)(node_modules|__\w+__|test|oldarch|paper)\//.test(name))
    .map((name) => join(folder, name))
}

const nativeSources = (folder: string) =>
  filesBelow(join(folder, 'src'), /\.(kt|java)$/).map((file) => readFileSync(file, 'utf8'))

/**
 * Needs a pattern with the g flag, since `matchAll` throws without it, and gives the first group
 * of each match.
 */
const namesIn = (source: string, pattern: RegExp) =>
  [...source.matchAll(pattern)].map(([, name = '']) => name)

type Entry = [name: string, module: LinkedModule]

function expoModule(source: string): Entry[] {
  const name = /(?:\bName\(|@ExpoModule\(|\b(?:moduleName|MODULE_NAME)\b[^=\n]*= )"(\w+)"/.exec(source)?.[1]
  if (!name) return []
  const methods: LinkedModule['methods'] = {}
  // Both patterns hold the sign of waiting in group 1 and the name in group 2, so one loop reads
  // both. `AsyncFunction("load")` makes `load` async, `Function("load")` makes it sync; a name
  // found twice keeps the later kind.
  for (const pattern of [/\b(Async)?Function(?:<.*?>)?\("(\w+)"/g, /@JS\b[^{=]*?(suspend )?fun (\w+)/g]) {
    for (const [, waits, method = ''] of source.matchAll(pattern))
      methods[method] = { kind: waits ? 'async' : 'sync' }
  }
  const props = namesIn(source, /\bProp(?:<.*?>)?\("(\w+)"/g)
  return [[name, { methods, props, events: namesIn(source, /"(on[A-Z]\w+)"/g) }]]
}

/** Modules of the old kind declare no types: their methods are the annotated ones. */
function untypedModule(source: string): Entry[] {
  // A literal returned by `getName()` is preferred to a NAME constant. The empty array leaves
  // `name` undefined, which the last line turns into no entry.
  const [, name] =
    /getName\(\)(?:: String)?\s*[{=]\s*(?:return )?"(\w+)"/.exec(source) ??
    /\b(?:\w*MODULE_)?NAME(?:: String)? = "(\w+)"/.exec(source) ??
    []
  const methods: LinkedModule['methods'] = {}
  // `[^]*?` also crosses line breaks, so the annotation may stand lines above its method. `fun
  // load(key: String, promise: Promise)` becomes async because its parameters mention Promise.
  for (const [, method = '', params = ''] of source.matchAll(
    /@ReactMethod[^]*?(?:void|fun) (\w+)\(([^)]*)\)/g,
  ))
    methods[method] = { kind: params.includes('Promise') ? 'async' : 'sync' }
  return name && Object.keys(methods).length > 0 ? [[name, { methods }]] : []
}

/**
 * `NativeFoo.ts` gives `NativeFoo`: the key of the parsed module, and the stem of the
 * `NativeFooSpec` that is looked for in the core's sources.
 */
const specName = (file: string) => basename(file).replace(/\..*/, '')
const specFiles = (folder: string) => filesBelow(folder, /(^|\/)Native\w+\.(js|ts)$/)

function typedModule(file: string): Entry[] {
  // A plain text test spares files without a module the much slower parser.
  if (!readFileSync(file, 'utf8').includes('extends TurboModule')) return []
  const parser = file.endsWith('.ts') ? new TypeScriptParser() : new FlowParser()
  const schema: Schema | undefined = parser.parseFile(file).modules[specName(file)]
  if (!schema || schema.excludedPlatforms?.includes('android')) return []
  const methods: LinkedModule['methods'] = {}
  for (const { name, typeAnnotation: outer } of schema.spec.methods) {
    const { returnTypeAnnotation, params } = outer.typeAnnotation ?? outer
    methods[name] = { kind: returnTypeAnnotation.type === 'PromiseTypeAnnotation' ? 'async' : 'sync', params }
  }
  for (const { name } of schema.spec.eventEmitters) methods[name] = { kind: 'event' }
  return [[schema.moduleName, { methods }]]
}

export const expoPackages = autolinking<{
  modules: {
    packageName: string
    projects: { sourceDir: string; modules: unknown[]; packages: unknown[] }[]
  }[]
}>('resolve').modules

export const expoModules = new Map(
  expoPackages
    .flatMap(({ projects }) => projects)
    .flatMap(({ sourceDir }) => nativeSources(sourceDir))
    .flatMap(expoModule),
)

const { dependencies: libraries } = autolinking<{
  dependencies: Record<string, { root: string; platforms: { android: { sourceDir: string } } }>
}>('react-native-config')

const core = join(root, 'node_modules/react-native')
const coreSources = nativeSources(join(core, 'ReactAndroid'))

/**
 * A later entry replaces an earlier one of the same name. So a library's typed spec wins over what
 * the patterns read from its Kotlin or Java, and React Native's own modules, coming last, win over
 * both.
 */
export const reactModules = new Map([
  ...Object.values(libraries).flatMap((library) => {
    const specs: string | undefined = require(join(library.root, 'package.json')).codegenConfig?.jsSrcsDir
    return [
      ...nativeSources(library.platforms.android.sourceDir).flatMap(untypedModule),
      ...(specs ? specFiles(join(library.root, specs)).flatMap(typedModule) : []),
    ]
  }),
  ...specFiles(join(core, 'src'))
    .filter((file) => coreSources.some((source) => source.includes(`${specName(file)}Spec`)))
    .flatMap(typedModule),
])

export function versionOf(library: string): string {
  return JSON.parse(readFileSync(join(root, 'node_modules', library, 'package.json'), 'utf8')).version
}
