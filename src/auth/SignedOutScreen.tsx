import type { ReactNode } from 'react'
import { ScrollView, StyleSheet } from 'react-native'

import { UiHeader } from '@/ui/layout/UiHeader'
import { UiRow } from '@/ui/layout/UiRow'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { useTheme } from '@/ui/theme/useTheme'

import { LanguageSelectorButton } from './LanguageSelectorButton'

interface SignedOutScreenProps {
  /** The sections of a form, one below the other. */
  children: ReactNode
  /** At the left end of the header. */
  leftContainer?: ReactNode
  testID: string
}

/** The frame of the forms before sign-in, with the choice of language at its top. */
export function SignedOutScreen({ children, leftContainer, testID }: SignedOutScreenProps) {
  const { colors } = useTheme()
  return (
    <UiScreenContainer
      safeArea
      keyboardAvoidingView
      keyboardVerticalOffset={0}
      backgroundColor={colors.authBackground}
      testID={testID}
    >
      <UiRow offsetTop={4}>
        <UiHeader
          offsetLeftContainer={16}
          offsetRightContainer={16}
          leftContainer={leftContainer}
          rightContainer={<LanguageSelectorButton />}
        />
      </UiRow>
      <ScrollView
        bounces={false}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        <UiScreenContainer.ContentRow column offset={24}>
          {children}
        </UiScreenContainer.ContentRow>
      </ScrollView>
    </UiScreenContainer>
  )
}

const styles = StyleSheet.create({
  content: { paddingTop: 32, paddingHorizontal: 16, paddingBottom: 24 },
})
