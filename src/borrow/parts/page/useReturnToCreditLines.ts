import { useNavigation } from 'expo-router'

import { navigateToCreditLine } from '@/shell/navigation'

/**
 * How a flow that has changed a line ends: on the tab, whose list then asks again. Whoever has left its page in
 * mid-request, through a link say, stays where they are.
 */
export function useReturnToCreditLines() {
  const navigation = useNavigation()
  return () => {
    if (navigation.isFocused()) navigateToCreditLine({ dismiss: true, params: { reload: 'true' } })
  }
}
