import { StyleSheet, View } from 'react-native'

import { useLocale } from '@/i18n/useLocale'
import { Search, type SearchProps } from '@/ui/inputs/Search'
import { contentColumn } from '@/ui/layout/contentWidth'
import { UiText } from '@/ui/text/UiText'

export interface AssetListHeaderProps {
  /** A message key or a text. */
  description?: string
  withSearch?: boolean
  /** Its `onChangeText` is told the text without the blanks around it. */
  searchProps?: SearchProps
  titleList?: string
}

/** What stands above the assets. */
export function AssetListHeader({
  description,
  withSearch,
  searchProps,
  titleList,
  inset,
  onSearch,
}: AssetListHeaderProps & { inset: number; onSearch: (text: string) => void }) {
  const { t } = useLocale()

  function search(typed: string) {
    const text = typed.trim()
    onSearch(text)
    searchProps?.onChangeText?.(text)
  }

  return (
    <View style={[styles.block, { paddingHorizontal: inset }]}>
      {description ? (
        <UiText tx={description} size={16} center>
          {description}
        </UiText>
      ) : null}
      {withSearch && (
        <Search
          placeholder={t('wallet-currencies-list.search-placeholder')}
          visibleCancelButton={false}
          autoFocus={false}
          {...searchProps}
          onChangeText={search}
        />
      )}
      {titleList ? <UiText font="medium">{titleList}</UiText> : null}
    </View>
  )
}

const styles = StyleSheet.create({
  block: { ...contentColumn, gap: 16 },
})
