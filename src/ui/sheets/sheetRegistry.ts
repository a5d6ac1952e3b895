import type { ReactNode } from 'react'

import type { SheetKind, SheetKinds } from './sheetKinds'

type Content<Kind extends SheetKind> = (props: SheetKinds[Kind]) => ReactNode

const contents = new Map<string, Content<SheetKind>>()

/** The room that owns a sheet says here what it shows. A kind without content opens nothing. */
export function registerSheet<Kind extends SheetKind>(kind: Kind, content: Content<Kind>): void {
  contents.set(kind, content as Content<SheetKind>)
}

export function sheetContent(kind: string): Content<SheetKind> | undefined {
  return contents.get(kind)
}
