/*
 * Shows the saved addresses as a list that can be pulled to refresh, under the whitelisting card
 * and above a button that starts a new entry. The entries, their loading state and the refresh
 * come from one hook, and the rows come from props shared with the sheet that picks an address.
 */
import { FlatList, StyleSheet, View } from 'react-native'

import { PullToRefresh } from '@/device/PullToRefresh'
import { useFeatureFlags } from '@/session/useFeatureFlags'
import { useRouteInactive } from '@/shell/guards'
import { navigateToAddressBookAssetsList } from '@/shell/navigation'
import { UiButton } from '@/ui/controls/UiButton'
import { useScreenBottomOffset, useScreenTopOffset } from '@/ui/layout/screenOffsets'
import { useScreenScroll } from '@/ui/scroll/useScreenScroll'
import { useTheme } from '@/ui/theme/useTheme'

import { addressListProps } from './addressListProps'
import { useAddresses } from './useAddresses'
import { TransferScreen } from '../parts/TransferScreen'
import { WhitelistingCard } from '../whitelisting/WhitelistingCard'

export function AddressBookScreen() {
  const { featureAddressBook } = useFeatureFlags()
  useRouteInactive(!featureAddressBook)
  // The inner component is mounted only with the flag on, so its hooks, useAddresses among them,
  // do not run for a user without the feature.
  return <TransferScreen testID="address-book-screen">{featureAddressBook && <AddressBook />}</TransferScreen>
}

function AddressBook() {
  const { colors } = useTheme()
  const { addresses, view, refresh } = useAddresses()
  const topOffset = useScreenTopOffset()
  const bottomOffset = useScreenBottomOffset()
  const screenScroll = useScreenScroll({ headerOffset: true, contentContainerStyle: styles.content })

  // The same refresh serves the pull and the retry in the empty state. The scroll props are spread
  // after the shared list props, so they win where both set the same one.
  return (
    <>
      <FlatList
        {...addressListProps({
          entries: addresses,
          view,
          onRetry: refresh,
          backgroundColor: colors.itemColor,
        })}
        {...screenScroll}
        ListHeaderComponent={
          <View style={styles.header}>
            <WhitelistingCard />
          </View>
        }
        refreshControl={
          <PullToRefresh
            refreshing={view === 'loading'}
            onRefresh={refresh}
            offset={topOffset}
            color={colors.text}
          />
        }
      />
      <View style={[styles.button, { paddingBottom: bottomOffset + 16 }]}>
        <UiButton type="secondary" fullWidth onPress={() => navigateToAddressBookAssetsList()}>
          address-book.address-list.add-button
        </UiButton>
      </View>
    </>
  )
}

/**
 * flexGrow lets the content fill the list's height, which gives the empty state room to centre
 * itself.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingBottom: 40 },
  header: { paddingTop: 16 },
  button: { paddingTop: 12 },
})
