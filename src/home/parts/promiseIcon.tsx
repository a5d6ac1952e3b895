import { Icon } from '@/ui/icons/Icon'
import type { IconName } from '@/ui/icons/icons'

/** The drawing beside a selling point. Make it once, outside any component. */
export const promiseIcon = (name: IconName) =>
  function PromiseIcon({ color }: { color?: string }) {
    return <Icon name={name} size={16} color={color} />
  }
