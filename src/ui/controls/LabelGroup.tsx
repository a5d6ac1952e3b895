import { createContext, use, useEffectEvent, useId, useLayoutEffect, useState, type ReactNode } from 'react'

interface Group {
  scale: number
  report: (label: string, scale: number) => void
}

const GroupContext = createContext<Group | null>(null)

/** The labels of buttons that stand side by side shrink together, as far as the longest needs it. */
export function LabelGroup({ children }: { children: ReactNode }) {
  const [scales, setScales] = useState<Readonly<Record<string, number>>>({})
  const report: Group['report'] = (label, scale) => setScales((known) => ({ ...known, [label]: scale }))
  return (
    <GroupContext value={{ scale: Math.min(1, ...Object.values(scales)), report }}>{children}</GroupContext>
  )
}

/** Takes how much smaller than usual a label has to be, and gives how much smaller it is drawn. */
export function useSharedScale(own: number): number {
  const group = use(GroupContext)
  const label = useId()
  const report = useEffectEvent((scale: number) => group?.report(label, scale))
  useLayoutEffect(() => {
    if (own === 1) return undefined
    report(own)
    return () => report(1)
  }, [own])
  return Math.min(own, group?.scale ?? 1)
}
