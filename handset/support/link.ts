import type { Build } from './builds.ts'
import type { Device } from './device.ts'
import type { Engine } from './engine.ts'
import type { LinkedModule, Parameter } from './linked.ts'

/** What the native modules answer from. */
export interface Surroundings {
  build: Build
  device: Device
  engine: Engine
  /** The sandbox server, and the world on it that stands for the build's back end. */
  server: { url: string; world: string }
  /** The link that has started the app. */
  startLink?: string
  /** Data of the push message whose tap has started the app. */
  startTap?: object
  /** The system has woken the app for a task. */
  headless?: boolean
}

/** By module: its constants, and those of its methods whose answer matters. */
export type Natives = Record<string, Record<string, unknown>>

const kinds: Record<string, string> = {
  StringTypeAnnotation: 'string',
  NumberTypeAnnotation: 'number',
  DoubleTypeAnnotation: 'number',
  Int32TypeAnnotation: 'number',
  BooleanTypeAnnotation: 'boolean',
  FunctionTypeAnnotation: 'function',
}

function faultsOf(args: unknown[], params: Parameter[]): string[] {
  if (args.length !== params.length) return [`${args.length} arguments, not ${params.length}`]
  return params.flatMap(({ name, optional, typeAnnotation }, at) => {
    const kind = kinds[typeAnnotation.type]
    const mayLack = optional || kind === 'string' || kind === 'function'
    const fits = !kind || typeof args[at] === kind || (args[at] == null && mayLack)
    return fits ? [] : [`${name} is ${typeof args[at]}, not ${kind}`]
  })
}

/** A module has the methods of its source and no others. They check their arguments; most answer nothing. */
export function link(
  { device, engine }: Surroundings,
  name: string,
  { methods }: LinkedModule,
  natives: Natives,
) {
  const answers = natives[name] ?? {}
  const isConstantOrClass = ([key, value]: [string, unknown]) =>
    typeof value !== 'function' || /^[A-Z]/.test(key)
  const members = Object.fromEntries(Object.entries(answers).filter(isConstantOrClass))
  // Modules without types do not declare it.
  if (answers.getConstants) members.getConstants = answers.getConstants

  for (const [method, { kind, params }] of Object.entries(methods)) {
    members[method] = (...args: unknown[]) => {
      device.calls.push({ name: `${name}.${method}`, args })
      for (const fault of params ? faultsOf(args, params) : [])
        device.problems.push(`${name}.${method}: ${fault}`)
      const given = answers[method]
      const answer = (): unknown => (typeof given === 'function' ? given(...args) : undefined) ?? null
      if (kind === 'event') return { remove() {} }
      if (kind === 'async') return engine.promise(answer)
      return method === 'getConstants' ? engine.across(answer() ?? {}) : answer()
    }
  }
  return members
}
