import { LanguageList } from '@/settings/language/LanguageList'
import { useRoutePublicScreenProtection } from '@/shell/guards'
import { BackButton } from '@/shell/headers/BackButton'
import { CardBackground } from '@/ui/layout/CardBackground'
import { UiHeader } from '@/ui/layout/UiHeader'
import { UiRow } from '@/ui/layout/UiRow'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { UiText } from '@/ui/text/UiText'
import { flex1 } from '@/ui/theme/tokens'
import { useTheme } from '@/ui/theme/useTheme'

/** The choice of language before sign-in: it stays on this phone. */
export function LanguageScreen() {
  useRoutePublicScreenProtection()
  const { colors } = useTheme()
  return (
    <UiScreenContainer safeArea backgroundColor={colors.authBackground} testID="language-screen">
      <UiRow column offsetTop={4}>
        <UiHeader
          offsetLeftContainer={16}
          offsetRightContainer={16}
          leftContainer={<BackButton />}
          centerContainer={<UiText tx="language.title" size={16} font="medium" role="heading" />}
        />
      </UiRow>
      <CardBackground scrollViewUsed={false}>
        <UiRow offsetTop={16} styleContainer={flex1}>
          <UiScreenContainer.ContentRow>
            <LanguageList saveToServer={false} />
          </UiScreenContainer.ContentRow>
        </UiRow>
      </CardBackground>
    </UiScreenContainer>
  )
}
