import type { ReactElement, ReactNode } from 'react'

/**
 * Every kind of sheet with the props that it is shown with, `undefined` for none. Whoever owns a sheet adds its
 * kind here, and says in `sheets.tsx` what it shows:
 *
 *   declare module '@/ui/sheets/sheetKinds' {
 *     interface SheetKinds {
 *       deleteAccount: undefined
 *     }
 *   }
 */
export interface SheetKinds {
  /** Content of the caller's own: an element, or a function that gives it anew on every render. */
  component: { component: ReactElement | (() => ReactNode) }
}

export type SheetKind = keyof SheetKinds

export type SheetContents = { [Kind in SheetKind]: (props: SheetKinds[Kind]) => ReactNode }
