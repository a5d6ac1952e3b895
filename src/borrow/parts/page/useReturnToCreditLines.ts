import { useNavigation } from 'expo-router'

import { useWhenInFront } from '@/core/hooks/useWhenInFront'
import { navigateToCreditLine } from '@/shell/navigation'

const leave = () => navigateToCreditLine({ dismiss: true, params: { reload: 'true' } })

/**
 * How a flow that has changed a line ends: on the tab, whose list then asks again. Whoever has gone on from its page in
 * mid-request, through a link say, stays where they are until they come back to it.
 */
export function useReturnToCreditLines() {
  const navigation = useNavigation()
  const whenInFront = useWhenInFront()
  return () => {
    // At once if it can be: what calls this may go with a line that has been closed.
    if (navigation.isFocused()) leave()
    else whenInFront(leave)
  }
}
