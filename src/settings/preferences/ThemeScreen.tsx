/*
 * Puts the theme list on a settings page of its own, without a callback, so a choice leaves the
 * user on this page.
 */
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { flex1 } from '@/ui/theme/tokens'

import { ThemeList } from './ThemeList'

export function ThemeScreen() {
  return (
    <UiScreenContainer testID="settings-theme-screen">
      <UiScreenContainer.ContentRow offsetTop={16} offsetLeft={12} offsetRight={12} styleContainer={flex1}>
        <ThemeList withHeaderOffset />
      </UiScreenContainer.ContentRow>
    </UiScreenContainer>
  )
}
