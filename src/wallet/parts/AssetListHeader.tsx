import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { useLocale } from '@/i18n/useLocale'
import { Search, type SearchProps } from '@/ui/controls/Search'
import { edgeBlurLayers } from '@/ui/layout/blurLayers'
import { UI_SCREEN_CONTENT_MAX_WIDTH } from '@/ui/layout/contentWidth'
import { HeaderScrollSurface } from '@/ui/layout/HeaderScrollSurface'
import { useRouteScrollEdge } from '@/ui/layout/scrollEdge'
import { UiText } from '@/ui/text/UiText'
import { HEADER_SURFACE_OVERHANG, headerOverlay } from '@/ui/theme/tokens'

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

/** Pins the header to the top of a screen that has no other. */
export function PinnedHeader({
  children,
  onHeight,
}: {
  children: ReactNode
  onHeight: (height: number) => void
}) {
  const { top } = useSafeAreaInsets()
  const { scrolled } = useRouteScrollEdge()

  return (
    <View
      style={[headerOverlay, styles.pinned, { paddingTop: top + 16 }]}
      onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)}
    >
      <HeaderScrollSurface visible={scrolled} layers={edgeBlurLayers} style={styles.surface} />
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  block: { width: '100%', maxWidth: UI_SCREEN_CONTENT_MAX_WIDTH, marginHorizontal: 'auto', gap: 16 },
  pinned: { pointerEvents: 'box-none' },
  surface: { position: 'absolute', top: 0, start: 0, end: 0, bottom: -HEADER_SURFACE_OVERHANG },
})
