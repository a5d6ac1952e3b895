/*
 * Draws a list of title and value lines with a separator between neighbours. GenericFlatList sets
 * the space around the entries and picks the separator's colour from the theme. Line lays out a
 * single entry, wrapping plain strings in styled text and leaving other nodes as they are.
 */
import type { ComponentProps, ReactNode } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'

import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { UiText } from '@/ui/text/UiText'
import type { Color } from '@/ui/theme/theme'
import { useTheme } from '@/ui/theme/useTheme'

import { ListSeparatorComponent } from './ListSeparatorComponent'

interface GenericListItem {
  /** A message key, a text or a component */
  title: ReactNode
  value?: ReactNode
  /**
   * Counts only for a string value; a node has to bring its own colour.
   */
  valueColor?: Color
  /** Keeps the title on the first line of a long value. */
  alignTop?: boolean
  /**
   * Belongs to the entry: it stands under the line but above the separator.
   */
  additionalComponentBelow?: ReactNode
}

export interface GenericFlatListProps {
  data: readonly GenericListItem[]
  separatorColor?: 'dark' | 'light'
  ListHeaderComponent?: ComponentProps<typeof FlatList>['ListHeaderComponent']
  /** Space under the last entry */
  offsetLastItem?: number
  scrollEnabled?: boolean
}

export function GenericFlatList({
  data,
  separatorColor = 'dark',
  ListHeaderComponent,
  offsetLastItem = 0,
  scrollEnabled = true,
}: GenericFlatListProps) {
  const { colors } = useTheme()
  const lineColor = separatorColor === 'dark' ? colors.inputsBorder : colors.itemBorder

  // The index in the key keeps entries apart when titles repeat or are nodes: two entries titled
  // "fee" get 0-fee and 1-fee. With three entries the padding above and below is 0 and 8, 8 and 8,
  // then 8 and offsetLastItem; a single entry has 0 and offsetLastItem.
  return (
    <FlatList
      data={data}
      keyExtractor={(item, index) => `${index}-${typeof item.title === 'string' ? item.title : ''}`}
      renderItem={({ item, index }) => (
        <View
          style={{
            paddingTop: index === 0 ? 0 : 8,
            paddingBottom: index === data.length - 1 ? offsetLastItem : 8,
          }}
        >
          <Line {...item} />
          {item.additionalComponentBelow}
        </View>
      )}
      ItemSeparatorComponent={() => (
        <View style={styles.separator}>
          <ListSeparatorComponent color={lineColor} />
        </View>
      )}
      ListHeaderComponent={ListHeaderComponent}
      initialNumToRender={10}
      keyboardShouldPersistTaps="handled"
      scrollEnabled={scrollEnabled}
      showsVerticalScrollIndicator={false}
    />
  )
}

function Line({ title, value, valueColor, alignTop = false }: GenericListItem) {
  return (
    <View style={[styles.line, alignTop && styles.top]}>
      {typeof title === 'string' ? (
        <UiText tx={title} style={styles.title}>
          {title}
        </UiText>
      ) : (
        title
      )}
      <AmpBlockView style={styles.value}>
        {typeof value === 'string' ? (
          <UiText right font="medium" color={valueColor}>
            {value}
          </UiText>
        ) : (
          value
        )}
      </AmpBlockView>
    </View>
  )
}

/**
 * The value may shrink, so a long one wraps in the room beside the title and does not run out of
 * the line.
 */
const styles = StyleSheet.create({
  separator: { paddingVertical: 4 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  top: { alignItems: 'flex-start' },
  /** Gives way to the value, but never wholly. */
  title: { flexGrow: 1, flexShrink: 0, maxWidth: '50%' },
  value: { flexShrink: 1 },
})
