import type { ReactElement, ReactNode } from 'react'

/**
 * Every kind of sheet with the props that it is shown with, `undefined` for none. Whoever owns a sheet adds its
 * kind and registers its content in one place:
 *
 *   declare module '@/ui/sheets/sheetKinds' {
 *     interface SheetKinds {
 *       deleteAccount: undefined
 *     }
 *   }
 *   registerSheet('deleteAccount', () => <BottomSheetDeleteAccount />)
 */
export interface SheetKinds {
  /** Content of the caller's own: an element, or a function that gives it anew on every render. */
  component: { component: ReactElement | (() => ReactNode) }
}

export type SheetKind = keyof SheetKinds
