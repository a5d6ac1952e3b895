import { UnknownError } from '../errors'

/** The part of an answer that carries its content. An answer without it is a failed request. */
export function requiredPart<Part>(part: Part | null | undefined): Part {
  if (part === null || part === undefined) throw new UnknownError()
  return part
}

/** The same for a list, whatever else may stand in its place. */
export function requiredList<Item>(list: readonly Item[] | null | undefined): Item[] {
  if (!Array.isArray(list)) throw new UnknownError()
  return list
}
