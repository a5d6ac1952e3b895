import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { UiScrollViewContainer } from '@/ui/layout/UiScrollViewContainer'
import { ROUTER_HEADER_HEIGHT } from '@/ui/theme/tokens'
import { useTheme } from '@/ui/theme/useTheme'

import { SignedOutHeader } from './SignedOutHeader'

interface SignedOutScreenProps {
  /** The sections of a form, one below the other. */
  children: ReactNode
  /** At the left end of the header. */
  leftContainer?: ReactNode
  /** Leaves the header out, for a step that is to be finished. */
  withoutHeader?: boolean
  testID: string
}

/** The frame of the forms before sign-in, with the choice of language at its top. */
export function SignedOutScreen({
  children,
  leftContainer,
  withoutHeader = false,
  testID,
}: SignedOutScreenProps) {
  const { colors } = useTheme()
  return (
    <UiScreenContainer safeArea backgroundColor={colors.authBackground} testID={testID}>
      {withoutHeader ? <View style={styles.noHeader} /> : <SignedOutHeader leftContainer={leftContainer} />}
      <UiScrollViewContainer contentContainerStyle={styles.content}>
        <UiScreenContainer.ContentRow column offset={24} offsetLeft={16} offsetRight={16}>
          {children}
        </UiScreenContainer.ContentRow>
      </UiScrollViewContainer>
    </UiScreenContainer>
  )
}

const styles = StyleSheet.create({
  noHeader: { height: ROUTER_HEADER_HEIGHT },
  content: { paddingTop: 32, paddingBottom: 24 },
})
