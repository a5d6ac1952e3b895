import type { ReactNode } from 'react'

/** Holds the fields of a form. A phone's keyboard submits from the field itself: nothing is drawn around them. */
export function FormWrapper({ children }: { children: ReactNode }) {
  return children
}
