import { navigateToCreditLine } from '@/shell/navigation'

/** How a flow that has changed a line ends: on the tab, whose list then asks again. */
export function returnToCreditLines() {
  navigateToCreditLine({ dismiss: true, params: { reload: 'true' } })
}
