/*
 * Centres the empty-list illustration over one grey line of text and fills the space its parent
 * leaves. The caller's text wins; without one the line falls back to the translated
 * `search.empty-list`.
 */
import { StyleSheet, View } from 'react-native'

import { UiText } from '@/ui/text/UiText'

import { EmptyImg } from './EmptyImg'

export interface SearchEmptyProps {
  /**
   * An empty string counts as missing too, so it brings up the translated line rather than a blank
   * one.
   */
  text?: string
  /** Space above and below. */
  offset?: number
}

/** What a list or a search shows when it has nothing. */
export function SearchEmpty({ text, offset = 100 }: SearchEmptyProps) {
  return (
    <View style={[styles.container, { paddingVertical: offset }]}>
      <View style={styles.picture}>
        <EmptyImg />
      </View>
      {text ? (
        <UiText color="textGray" center>
          {text}
        </UiText>
      ) : (
        <UiText tx="search.empty-list" color="textGray" center />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  container: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
  picture: { paddingVertical: 18 },
})
