import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

import type { MessageKey, TranslateOptions } from '@/i18n/i18n'
import { UiHeader } from '@/ui/layout/UiHeader'
import { UiText } from '@/ui/text/UiText'

import { BackButton } from './BackButton'
import { HeaderContainer } from './HeaderContainer'

export interface RouterHeaderProps {
  title?: MessageKey
  titleOptions?: TranslateOptions
  /** Shown unchanged, in place of `title`. */
  plainTitle?: string
  visibleBackButton?: boolean
  backButtonIsTouchableOpacity?: boolean
  onPressBackButton?: () => unknown
  /** In place of the back button. */
  leftContainer?: ReactNode
  rightContainer?: ReactNode
  withContainer?: boolean
  floating?: boolean
  containerStyle?: StyleProp<ViewStyle>
}

export function RouterHeader({
  title,
  titleOptions,
  plainTitle,
  visibleBackButton = false,
  backButtonIsTouchableOpacity,
  onPressBackButton,
  leftContainer,
  rightContainer,
  ...containerProps
}: RouterHeaderProps) {
  const back = visibleBackButton && (
    <BackButton
      buttonIsTouchableOpacity={backButtonIsTouchableOpacity}
      onPress={onPressBackButton && (() => onPressBackButton())}
    />
  )

  return (
    <HeaderContainer {...containerProps}>
      <UiHeader
        leftContainer={leftContainer ?? back}
        centerContainer={
          <UiText
            tx={plainTitle ? undefined : title}
            txOptions={titleOptions}
            size={16}
            font="medium"
            numberOfLines={1}
            adjustsFontSizeToFit
            role={plainTitle || title ? 'heading' : undefined}
          >
            {plainTitle}
          </UiText>
        }
        rightContainer={rightContainer}
      />
    </HeaderContainer>
  )
}
