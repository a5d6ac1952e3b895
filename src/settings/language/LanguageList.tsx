/*
 * Lists the languages as radio rows and applies the one tapped. choose notes the code, waits for
 * changeLocale from useLanguage, drops the note and then tells the caller. While isLoading is on,
 * the rows are disabled, and the noted code tells which of them shows the preloader.
 */
import { useState } from 'react'
import { FlatList, StyleSheet } from 'react-native'

import type { LanguageCode } from '@/i18n/languages'
import { useLanguage } from '@/session/useLanguage'
import { Preloader } from '@/ui/controls/Preloader'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { Icon } from '@/ui/icons/Icon'
import { UiRow } from '@/ui/layout/UiRow'
import { ListSeparatorComponent } from '@/ui/lists/ListSeparatorComponent'
import { useScreenScroll } from '@/ui/scroll/useScreenScroll'
import { resolveFont } from '@/ui/text/fonts'
import { UiText } from '@/ui/text/UiText'
import type { Color } from '@/ui/theme/theme'

interface LanguageListProps {
  /** Called after every tap, also on the current language. */
  onLanguageChange?: (code: LanguageCode) => void
  /** Tells the account too. */
  saveToServer?: boolean
  /**
   * Colour of the line between rows, to be matched to the surface the list lies on.
   */
  separatorColor?: Color
  /**
   * Set it where the list scrolls under a header, so that the first row starts below it.
   */
  withHeaderOffset?: boolean
}

export function LanguageList({
  onLanguageChange,
  saveToServer = true,
  separatorColor = 'background',
  withHeaderOffset = false,
}: LanguageListProps) {
  const { languages, isLoading, getLocaleName, localeIsSelected, changeLocale } = useLanguage()
  // The code of the tap being carried out, undefined at rest. isLoading says that a change is
  // running but not which row it belongs to.
  const [applied, setApplied] = useState<LanguageCode>()
  const screenScroll = useScreenScroll({ headerOffset: withHeaderOffset, bottomOffset: false })

  // The callback comes last, so a caller that leaves the page on it does so after the change has
  // finished.
  const choose = async (code: LanguageCode) => {
    setApplied(code)
    await changeLocale(code, saveToServer)
    setApplied(undefined)
    onLanguageChange?.(code)
  }

  // With 'en' in use and 'de' tapped, 'de' shows the preloader while loading, and the check mark
  // stands wherever localeIsSelected says. Loading that did not start with a tap here leaves
  // applied undefined, so no row shows the preloader.
  const mark = (code: LanguageCode) => {
    if (isLoading && code === applied) return <Preloader size={16} />
    return localeIsSelected(code) ? <Icon name="check" size={16} color="text" /> : null
  }

  return (
    <FlatList
      {...screenScroll}
      data={languages}
      keyExtractor={(code, index) => `${code}.${index}`}
      showsVerticalScrollIndicator={false}
      alwaysBounceVertical={false}
      ItemSeparatorComponent={() => (
        <UiRow column offsetTop={16} offsetBottom={16}>
          <ListSeparatorComponent color={separatorColor} />
        </UiRow>
      )}
      renderItem={({ item: code }) => (
        <UiTouchable
          role="radio"
          aria-checked={localeIsSelected(code)}
          disabled={isLoading}
          hitSlop={{ top: 16, bottom: 16 }}
          onPress={() => choose(code)}
          style={styles.row}
        >
          {/* The typeface of another language may lack the letters. */}
          <UiText fontFamily={resolveFont('medium', code)}>{getLocaleName(code)}</UiText>
          {mark(code)}
        </UiTouchable>
      )}
    />
  )
}

/**
 * Puts the name and its mark at opposite ends of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
})
