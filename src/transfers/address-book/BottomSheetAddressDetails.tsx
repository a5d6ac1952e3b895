/*
 * Shows everything known about one saved address in a bottom sheet, with copy buttons for the
 * values needed elsewhere and a button to delete the entry. Crypto and bank entries share one list
 * of possible details, from which the empty ones are dropped, so there is no separate layout for
 * each kind.
 */
import { StyleSheet, View } from 'react-native'

import { getAssetTicker } from '@/core/text/assetTicker'
import { formatSortCode } from '@/core/text/text'
import { type MessageKey } from '@/i18n/i18n'
import { useLocale } from '@/i18n/useLocale'
import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { CopyButton } from '@/ui/display/CopyButton'
import { CurrencyIcon } from '@/ui/display/CurrencyIcon'
import { DetailLines } from '@/ui/display/DetailLine'
import { BottomSheetBlurScrollView } from '@/ui/sheets/BottomSheetBlurScrollView'
import { BottomSheetInner } from '@/ui/sheets/BottomSheetInner'
import { SheetTitle } from '@/ui/sheets/SheetTitle'
import { UiText } from '@/ui/text/UiText'
import { isFiatPaymentType } from '@/wallet/data/assets/gateway'

import { ButtonDeleteAddress } from './ButtonDeleteAddress'
import { type AddressBookEntry } from '../data/addressBookRecords'
import { useNetwork } from '../data/useNetwork'

interface Detail {
  caption: MessageKey
  /**
   * An empty string leaves the whole row out.
   */
  value: string
  copy?: boolean
}

const fields = 'address-book.address-details.fields'

export function BottomSheetAddressDetails({ details }: { details: AddressBookEntry }) {
  const { t } = useLocale()
  const { thereIsDisplayName, getNetworkFullName } = useNetwork()
  const { gate } = details

  // The order here is the order on the screen. An fps entry with an account number and a sort code
  // shows the method and these two rows, while its address row falls away as long as
  // wallet_address is empty. The captions also serve as React keys and must stay distinct; the two
  // account captions never meet, since the gate picks one of them.
  const others: Detail[] = [
    { caption: `${fields}.address`, value: details.wallet_address, copy: true },
    { caption: `${fields}.tag`, value: details.address_tag, copy: true },
    { caption: `${fields}.network`, value: thereIsDisplayName(gate) ? getNetworkFullName(gate) : '' },
    { caption: `${fields}.method`, value: isFiatPaymentType(gate) ? t(`payment-names.${gate}`) : '' },
    {
      caption: gate === 'fps' ? 'deposit-screen.payment-address.account_number-fps' : `${fields}.iban`,
      value: details.account_number,
      copy: true,
    },
    {
      caption: 'deposit-screen.payment-address.sort_code',
      value: formatSortCode(details.sort_code),
      copy: true,
    },
    { caption: `${fields}.name`, value: details.beneficiary_name },
  ]

  // The label is drawn outside the filtered list, so its row appears even when it is empty. An
  // entry that is already being deleted gets no delete button, which prevents a second request for
  // it from here.
  return (
    <BottomSheetInner>
      <BottomSheetBlurScrollView contentContainerStyle={styles.parts}>
        <View style={styles.asset}>
          <CurrencyIcon name={details.currency} size={44} />
          <SheetTitle>
            <UiText size={16} font="medium">
              {getAssetTicker(details.currency)}
            </UiText>
          </SheetTitle>
        </View>
        <AmpBlockView>
          <DetailLines color="inputsBorder">
            <Row caption={`${fields}.label`} value={details.label} />
            {others.map((detail) => detail.value !== '' && <Row key={detail.caption} {...detail} />)}
          </DetailLines>
        </AmpBlockView>
        {details.status !== 'deleting' && <ButtonDeleteAddress id={details.id} />}
      </BottomSheetBlurScrollView>
    </BottomSheetInner>
  )
}

/**
 * The caption is a message key: the text component translates it through tx, while the copy button
 * needs it translated beforehand. The copied value is the one on display, so a sort code is copied
 * as formatted.
 */
function Row({ caption, value, copy = false }: Detail) {
  const { t } = useLocale()
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <UiText tx={caption} font="medium" />
        <UiText>{value}</UiText>
      </View>
      {copy && <CopyButton label={t(caption)} value={value} />}
    </View>
  )
}

const styles = StyleSheet.create({
  parts: { gap: 24 },
  asset: { alignItems: 'center', gap: 8, paddingTop: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  texts: { flex: 1, gap: 2 },
})
