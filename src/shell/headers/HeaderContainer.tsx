import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { isMobile } from '@/core/platform'
import { HorizontalSafeArea } from '@/ui/layout/HorizontalSafeArea'
import { UiRow } from '@/ui/layout/UiRow'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { FLOATING_HEADER_TOP_OFFSET } from '@/ui/theme/tokens'
import { useTheme } from '@/ui/theme/useTheme'

/** Distance to the status bar of a header that takes its own space. */
const RESTING_TOP_OFFSET = 16

/** The place of a header in its container: over the content or above it. */
export function useHeaderPlace(floating: boolean, marginHorizontal = 4) {
  const { top } = useSafeAreaInsets()
  const { colors } = useTheme()
  const floats = floating && isMobile
  return {
    floats,
    offsetTop: floats ? top + FLOATING_HEADER_TOP_OFFSET : RESTING_TOP_OFFSET,
    style: {
      backgroundColor: floats ? 'transparent' : colors.authBackground,
      borderTopLeftRadius: 20,
      borderTopRightRadius: 20,
      marginHorizontal: isMobile ? marginHorizontal : 0,
    } satisfies ViewStyle,
  }
}

interface HeaderContainerProps {
  children: ReactNode
  withContainer?: boolean
  floating?: boolean
  containerStyle?: StyleProp<ViewStyle>
}

export function HeaderContainer({
  children,
  withContainer = false,
  floating = false,
  containerStyle,
}: HeaderContainerProps) {
  const { top } = useSafeAreaInsets()
  const { colors } = useTheme()
  const place = useHeaderPlace(floating)
  const content = <UiScreenContainer.ContentRow>{children}</UiScreenContainer.ContentRow>

  return (
    <HorizontalSafeArea>
      {withContainer ? (
        <UiRow
          offsetTop={place.offsetTop}
          offsetLeft={8}
          offsetRight={8}
          styleContainer={[place.style, containerStyle]}
        >
          {content}
        </UiRow>
      ) : (
        <UiRow
          offsetTop={place.floats ? top : 0}
          styleContainer={{ backgroundColor: place.floats ? 'transparent' : colors.background }}
        >
          {content}
        </UiRow>
      )}
    </HorizontalSafeArea>
  )
}
