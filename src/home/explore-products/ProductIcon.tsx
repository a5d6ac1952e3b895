/*
 * Translates the icon names of the catalogue into those of the icon set. A name that is not in the
 * map draws nothing, and a caller's colour replaces the default one.
 */
import { Icon, type IconProps } from '@/ui/icons/Icon'
import type { IconName } from '@/ui/icons/icons'

const productIcons = new Map<string, IconName>([
  ['card', 'credit-card'],
  ['creditLine', 'borrow'],
  ['exchange', 'exchange'],
  ['fixed', 'calendar-check'],
  ['flexible', 'waves'],
  ['markets', 'chart-candlestick'],
  ['pull', 'earn'],
  ['referral', 'gift'],
  ['wallet', 'wallet'],
])

export function ProductIcon({ name, ...props }: Omit<IconProps, 'name'> & { name: string }) {
  const icon = productIcons.get(name)
  return icon ? <Icon color="lightText" {...props} name={icon} /> : null
}
