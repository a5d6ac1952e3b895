import { UiButton } from '@/ui/controls/UiButton'
import type { PressHandler } from '@/ui/controls/useSinglePress'
import { Icon } from '@/ui/icons/Icon'
import { UiText } from '@/ui/text/UiText'
import type { Color } from '@/ui/theme/theme'

interface UiAvatarProps {
  /** Without them, an icon stands for the user. */
  initials?: string
  onPress?: PressHandler
  circleSize?: number
  iconSize?: number
  backgroundColor?: Color
  haptic?: boolean
  glass?: boolean
  'aria-label'?: string
  testID?: string
}

export function UiAvatar({ initials, circleSize, iconSize = 16, ...buttonProps }: UiAvatarProps) {
  return (
    <UiButton {...buttonProps} circle customCircleSize={circleSize} size="small" type="secondary">
      {initials ? <UiText size={12}>{initials}</UiText> : <Icon name="user-round" size={iconSize} />}
    </UiButton>
  )
}
