/*
 * Places the language list on a card that fills the screen. It keeps the list's default of telling
 * the account too, and the flex1 row gives the list, which scrolls by itself, a bounded height.
 */
import { CardBackground } from '@/ui/layout/CardBackground'
import { UiRow } from '@/ui/layout/UiRow'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { flex1 } from '@/ui/theme/tokens'

import { LanguageList } from './LanguageList'

export function LanguageScreen() {
  return (
    <UiScreenContainer testID="settings-language-screen">
      <CardBackground withoutPadding withoutTopBorderRadius scrollViewUsed={false}>
        <UiRow offsetTop={16} offsetLeft={12} offsetRight={12} styleContainer={flex1}>
          <UiScreenContainer.ContentRow>
            <LanguageList withHeaderOffset />
          </UiScreenContainer.ContentRow>
        </UiRow>
      </CardBackground>
    </UiScreenContainer>
  )
}
