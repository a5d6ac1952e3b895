import { UiHeader } from '@/ui/layout/UiHeader'
import { UiRow } from '@/ui/layout/UiRow'
import { UiText } from '@/ui/text/UiText'
import type { Color } from '@/ui/theme/theme'

import { BannerKyc, useIsUnverified } from './BannerKyc'
import { ChatButton } from './ChatButton'
import { useHeaderPlace } from './HeaderContainer'
import { ProfileButton } from './ProfileButton'

interface MainPrivateHeaderProps {
  withContainer?: boolean
  floating?: boolean
  /** Shown unchanged; the way to identity verification takes its place for who needs it. */
  title?: string
  containerMarginHorizontal?: number
  buttonsBackgroundColor?: Color
}

export function MainPrivateHeader({
  withContainer = true,
  floating = false,
  title,
  containerMarginHorizontal,
  buttonsBackgroundColor,
}: MainPrivateHeaderProps) {
  const place = useHeaderPlace(floating, containerMarginHorizontal)
  const unverified = useIsUnverified()

  const header = (
    <UiHeader
      leftContainer={<ProfileButton backgroundColor={buttonsBackgroundColor} />}
      centerContainer={
        unverified ? (
          <BannerKyc />
        ) : (
          <UiText
            size={16}
            font="medium"
            numberOfLines={1}
            adjustsFontSizeToFit
            role={title ? 'heading' : undefined}
          >
            {title}
          </UiText>
        )
      }
      rightContainer={<ChatButton backgroundColor={buttonsBackgroundColor} />}
    />
  )
  if (!withContainer) return header
  return (
    <UiRow offsetTop={place.offsetTop} offsetLeft={8} offsetRight={8} styleContainer={place.style}>
      {header}
    </UiRow>
  )
}
