import { type ReactNode } from 'react'

import { Loading } from '@/ui/controls/Loading'

import { useIdentityGate } from './useIdentityGate'

/** Lets only verified users in. */
export function IdentityGate({ children, onExit }: { children: ReactNode; onExit?: () => void }) {
  return useIdentityGate(onExit) ? children : <Loading />
}
