import { useLocalSearchParams } from 'expo-router'
import type { ComponentType } from 'react'

import { routeText } from '@/core/links/routeText'
import { navigateToCreditLine } from '@/shell/navigation'

import { Leave } from './Leave'

interface WithLineIdProps {
  content: ComponentType<{ id: string }>
  /** Where to go if the route names no line. */
  otherwise?: () => void
}

/** For a page about the line that its route names: it begins anew with another one. */
export function WithLineId({ content: Content, otherwise = () => navigateToCreditLine() }: WithLineIdProps) {
  const id = routeText(useLocalSearchParams().id)
  return id ? <Content key={id} id={id} /> : <Leave to={otherwise} />
}
