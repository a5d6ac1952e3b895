/*
 * Lists the saved addresses of one asset in a bottom sheet and hands the chosen one to the caller.
 * An entry that is not active stays visible, but a press on it only explains why it cannot be
 * used. The sheet also leads to the whole address book and to the form for a new entry, and each
 * way out closes it first.
 */
import { StyleSheet } from 'react-native'

import { SheetFlatList } from '@/device/SheetHost'
import { useLocale } from '@/i18n/useLocale'
import { navigateToAddressBook, navigateToAddressBookAddAddress } from '@/shell/navigation'
import { useCustomAlert } from '@/ui/alerts/useCustomAlert'
import { UiButton } from '@/ui/controls/UiButton'
import { Icon } from '@/ui/icons/Icon'
import { BottomSheetInner } from '@/ui/sheets/BottomSheetInner'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'
import { useTheme } from '@/ui/theme/useTheme'

import { addressListProps } from './addressListProps'
import { useAddresses } from './useAddresses'
import { type AddressBookEntry } from '../data/addressBookRecords'

export interface BottomSheetAddressProps {
  asset: string
  /** Only for a new entry to start with: those of all networks are listed. */
  network: string | undefined
  /** Gets active entries only. */
  onSelectAddress: (entry: AddressBookEntry) => void
}

/** The saved destinations of one asset, for a withdrawal to pick from. */
export function BottomSheetAddress({ asset, network, onSelectAddress }: BottomSheetAddressProps) {
  const { t } = useLocale()
  const { colors } = useTheme()
  const { alert } = useCustomAlert()
  const { hideBottomSheet } = useBottomSheet()
  const { addresses, view, refresh } = useAddresses()

  // The sheet is told to hide before the action runs in the next animation frame, so that
  // navigation or the caller's update does not start in the same step as the closing.
  function closeThen(action: () => void) {
    hideBottomSheet()
    requestAnimationFrame(action)
  }

  // The list is filtered by currency alone, so the status has to be checked here to keep the
  // promise that the caller gets active entries only.
  function pick(entry: AddressBookEntry) {
    if (entry.status === 'active') {
      closeThen(() => onSelectAddress(entry))
      return
    }
    // An entry that is creating or inactive is reported as being verified, any other, such as a
    // rejected one, as unavailable. The sheet stays open, so the user can pick another.
    const isBeingVerified = entry.status === 'creating' || entry.status === 'inactive'
    alert(
      '',
      t(`address-selector.bottom-sheet.alerts.address-${isBeingVerified ? 'verifying' : 'unavailable'}`),
    )
  }

  return (
    <BottomSheetInner
      title={t('address-selector.bottom-sheet.title')}
      titleOffset={24}
      titleRight={
        <UiButton
          circle
          haptic
          size="small"
          type="secondary"
          backgroundColor="transparent"
          icon={<Icon name="book-user" size={20} />}
          aria-label={t('address-book.address-list.title')}
          onPress={() => closeThen(() => navigateToAddressBook({ replace: true }))}
        />
      }
    >
      <SheetFlatList
        {...addressListProps({
          entries: addresses.filter(({ currency }) => currency === asset),
          view,
          onRetry: refresh,
          backgroundColor: colors.card,
          onPressItem: pick,
        })}
        contentContainerStyle={styles.list}
      />
      <UiButton
        type="secondary"
        fullWidth
        onPress={() => closeThen(() => navigateToAddressBookAddAddress({ asset, network }))}
      >
        address-selector.bottom-sheet.add-address-button
      </UiButton>
    </BottomSheetInner>
  )
}

/**
 * The minimum height keeps the sheet from collapsing when there are few entries or none.
 */
const styles = StyleSheet.create({ list: { minHeight: 268, paddingBottom: 16 } })
