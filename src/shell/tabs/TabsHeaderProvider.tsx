import { useRoute } from 'expo-router'
import { createContext, use, useState, type ReactNode } from 'react'

export interface TabsHeaderOptions {
  /** Shown unchanged. */
  title?: string
  /** In place of the standard header; null: the standard one. */
  header?: ReactNode
  headerShown?: boolean
}

type OptionsByRoute = Record<string, TabsHeaderOptions | undefined>
type SetOptions = (route: string, change: TabsHeaderOptions) => void

const OptionsContext = createContext<OptionsByRoute>({})
const SetOptionsContext = createContext<SetOptions>(() => {})

/** What each tab page asks of the header that floats over it. */
export function TabsHeaderProvider({ children }: { children: ReactNode }) {
  const [optionsByRoute, setOptionsByRoute] = useState<OptionsByRoute>({})
  const [setOptions] = useState<SetOptions>(() => (route: string, change: TabsHeaderOptions) => {
    setOptionsByRoute((known) => ({ ...known, [route]: { ...known[route], ...change } }))
  })
  return (
    <SetOptionsContext value={setOptions}>
      <OptionsContext value={optionsByRoute}>{children}</OptionsContext>
    </SetOptionsContext>
  )
}

export function useTabsHeaderOptions(route: string | undefined): TabsHeaderOptions {
  return use(OptionsContext)[route ?? ''] ?? {}
}

/** For a tab page: changes the named options of its own header and keeps the others. */
export function useSetTabsHeaderOptions(): (change: TabsHeaderOptions) => void {
  const setOptions = use(SetOptionsContext)
  const { name } = useRoute()
  return (change) => setOptions(name, change)
}
