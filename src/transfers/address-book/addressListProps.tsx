/*
 * Builds the list props that the address-book screen and the address sheet have in common: keys,
 * rows with rounded outer corners, and what to show without entries. The caller spreads the result
 * into its own list and may add or override props after it.
 */
import { StyleSheet, View, type ListRenderItemInfo } from 'react-native'

import { Loading } from '@/ui/controls/Loading'
import { FailureNotice } from '@/ui/feedback/FailureNotice'
import { UiText } from '@/ui/text/UiText'
import { borderRadiusBottomItem, borderRadiusTopItem } from '@/ui/theme/tokens'
import EmptyPicture from '@assets/illustrations/address-book-empty.svg'

import { AddressRow } from './AddressRow'
import { type AddressesView } from './useAddresses'
import { type AddressBookEntry } from '../data/addressBookRecords'

interface AddressList {
  entries: readonly AddressBookEntry[]
  view: AddressesView
  onRetry: () => void
  /** Of the rows. */
  backgroundColor: string
  /**
   * Without it the rows cannot be pressed, apart from their details button.
   */
  onPressItem?: (entry: AddressBookEntry) => void
}

/** Rows and empty state of the address book, for the list of its screen and for that of its sheet. */
export function addressListProps({ entries, view, onRetry, backgroundColor, onPressItem }: AddressList) {
  return {
    data: entries,
    // An entry with an empty id is keyed by its position, so that several of them do not share one
    // key.
    keyExtractor: ({ id }: AddressBookEntry, index: number) => id || String(index),
    // A single entry is both first and last and gets all its corners rounded. Of three, the middle
    // one gets only the gap of 2 above it.
    renderItem: ({ item, index }: ListRenderItemInfo<AddressBookEntry>) => (
      <View
        style={[
          { backgroundColor },
          index === 0 ? borderRadiusTopItem.styles : styles.apart,
          index === entries.length - 1 && borderRadiusBottomItem.styles,
        ]}
      >
        <AddressRow entry={item} onPress={onPressItem && (() => onPressItem(item))} />
      </View>
    ),
    ListEmptyComponent: <NoEntries view={view} onRetry={onRetry} />,
    bounces: false,
    keyboardShouldPersistTaps: 'handled' as const,
    showsVerticalScrollIndicator: false,
  }
}

/**
 * The list draws this only when it has no entries, so during a reload or after a failure the
 * entries already there stay in view.
 */
function NoEntries({ view, onRetry }: Pick<AddressList, 'view' | 'onRetry'>) {
  if (view === 'loading') return <Loading />
  return view === 'failed' ? <FailureNotice onRetry={onRetry} /> : <AddressBookListEmpty />
}

function AddressBookListEmpty() {
  return (
    <View style={styles.empty}>
      <EmptyPicture width={216} height={120} aria-hidden />
      <UiText tx="address-book.address-list.empty-list" color="textGray" center />
    </View>
  )
}

const styles = StyleSheet.create({
  apart: { marginTop: 2 },
  empty: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 24, paddingVertical: 24 },
})
