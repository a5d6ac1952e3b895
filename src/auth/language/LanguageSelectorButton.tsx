import { StyleSheet } from 'react-native'

import { getLanguageCode } from '@/i18n/languages'
import { useLanguage } from '@/session/useLanguage'
import { navigateToLanguage } from '@/shell/navigation'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { Icon } from '@/ui/icons/Icon'
import { UiText } from '@/ui/text/UiText'

/** Shows the language as a short code and leads to the list of languages. */
export function LanguageSelectorButton() {
  const { locale, localeName } = useLanguage()
  return (
    <UiTouchable
      role="button"
      aria-label={localeName}
      hitSlop={13}
      onPress={() => navigateToLanguage()}
      style={styles.button}
      testID="language-selector-button"
    >
      <Icon name="languages" size={16} color="link" />
      <UiText lineHeight={18} color="link" uppercase>
        {getLanguageCode(locale)}
      </UiText>
    </UiTouchable>
  )
}

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', gap: 4 },
})
