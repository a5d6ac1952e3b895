/*
 * Draws one saved address with its icon, label, status and whatever account data it has, and a
 * button that opens its details in a bottom sheet. The same row serves for reading and for
 * picking: whether its main part can be pressed depends on the caller.
 */
import { type ReactNode } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'

import { formatSortCode } from '@/core/text/text'
import { useLocale } from '@/i18n/useLocale'
import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { UiButton } from '@/ui/controls/UiButton'
import { CurrencyIcon } from '@/ui/display/CurrencyIcon'
import { Icon } from '@/ui/icons/Icon'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'
import { UiText } from '@/ui/text/UiText'
import { flexShrink1 } from '@/ui/theme/tokens'
import { useTheme } from '@/ui/theme/useTheme'

import { AddressStatus } from './AddressStatus'
import { BottomSheetAddressDetails } from './BottomSheetAddressDetails'
import { type AddressBookEntry } from '../data/addressBookRecords'
import { formatAddress } from '../data/formatAddress'
import { useNetwork } from '../data/useNetwork'

interface AddressRowProps {
  entry: AddressBookEntry
  /**
   * Without it the main part is a plain view and is not announced as a button; the details button
   * is there either way.
   */
  onPress?: () => void
}

export function AddressRow({ entry, onPress }: AddressRowProps) {
  const { t } = useLocale()
  const { showBottomSheet } = useBottomSheet()

  // The details button stands beside the pressable part and not inside it, so opening the details
  // does not pick the entry.
  return (
    <View style={styles.row}>
      {onPress ? (
        <Pressable role="button" onPress={onPress} style={styles.entry}>
          <Entry entry={entry} />
        </Pressable>
      ) : (
        <View style={styles.entry}>
          <Entry entry={entry} />
        </View>
      )}
      <UiButton
        circle
        haptic
        size="small"
        type="secondary"
        backgroundColor="transparent"
        icon={<Icon name="ellipsis" size={16} />}
        aria-label={`${t('borrow.credit-card.buttons.details')}: ${entry.label}`}
        onPress={() =>
          showBottomSheet('component', { component: <BottomSheetAddressDetails details={entry} /> })
        }
      />
    </View>
  )
}

/**
 * The lines follow from the values and not from the kind of entry: an empty string leaves its line
 * out. An entry with an account number and a sort code but no wallet address shows those two
 * lines, and the beneficiary only if there is one. A field that could be undefined would pass
 * these checks and draw an empty line.
 */
function Entry({ entry }: { entry: AddressBookEntry }) {
  const { t } = useLocale()
  const { colors } = useTheme()
  // An empty name hides the badge, so a gate for which the hook gives no name needs no case of its
  // own here.
  const network = useNetwork().getNetworkName(entry.gate)
  const { wallet_address, account_number, sort_code, beneficiary_name } = entry

  return (
    <>
      <CurrencyIcon name={entry.currency} />
      <View style={styles.lines}>
        <View style={styles.title}>
          <UiText font="medium" style={flexShrink1}>
            {entry.label}
          </UiText>
          <AddressStatus entry={entry} />
        </View>
        {wallet_address !== '' && <Masked numberOfLines={1}>{formatAddress(wallet_address)}</Masked>}
        {network !== '' && (
          <View style={[styles.network, { backgroundColor: colors.labelStatusYellowBg }]}>
            <UiText uppercase size={10}>
              {network}
            </UiText>
          </View>
        )}
        {account_number !== '' && <Masked numberOfLines={1}>{account_number}</Masked>}
        {sort_code !== '' && (
          <Masked>{`${t('deposit-screen.payment-address.sort_code')}: ${formatSortCode(sort_code)}`}</Masked>
        )}
        {beneficiary_name !== '' && (
          <Masked>
            {`${t('address-book.address-details.fields.name')}: `}
            <UiText size={12} font="medium" color="textGray">
              {beneficiary_name}
            </UiText>
          </Masked>
        )}
      </View>
    </>
  )
}

/**
 * Keeps addresses, account numbers and names inside the analytics block view. A new line with such
 * data belongs in here as well; the label, the status and the network are drawn outside it.
 */
function Masked(props: { children: ReactNode; numberOfLines?: number }) {
  return (
    <AmpBlockView>
      <UiText size={12} color="textGray" {...props} />
    </AmpBlockView>
  )
}

/**
 * The vertical padding belongs to the entry and not to the row, so that the pressable area
 * includes it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingEnd: 4 },
  entry: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 16,
    paddingStart: 12,
  },
  lines: { flex: 1, gap: 2 },
  title: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8, rowGap: 2 },
  network: { alignSelf: 'flex-start', paddingVertical: 3, paddingHorizontal: 4, borderRadius: 4 },
})
