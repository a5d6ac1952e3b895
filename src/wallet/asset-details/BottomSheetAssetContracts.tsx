/*
 * Draws a sheet that lists an asset's contracts, each with the logo and name of its network and
 * its address. The caller hands over the entries ready for display, and nothing is fetched or
 * changed here.
 */
import { Image, StyleSheet, View } from 'react-native'

import { useLocale } from '@/i18n/useLocale'
import { ListSeparatorComponent } from '@/ui/lists/ListSeparatorComponent'
import { BottomSheetBlurFlatList } from '@/ui/sheets/BottomSheetBlurFlatList'
import { BottomSheetInner } from '@/ui/sheets/BottomSheetInner'
import { UiText } from '@/ui/text/UiText'
import { useTheme } from '@/ui/theme/useTheme'

export interface AssetContract {
  /** The network's name for display. */
  name: string
  address: string
  logo: string
}

/**
 * TypeScript merges this into the shared interface. The props named here must match those the
 * component takes.
 */
declare module '@/ui/sheets/sheetKinds' {
  interface SheetKinds {
    assetContracts: { contracts: AssetContract[] }
  }
}

/** The networks on which an asset's token lives, with the address of each contract. */
export function BottomSheetAssetContracts({ contracts }: { contracts: AssetContract[] }) {
  const { t } = useLocale()
  // The place in the list serves as the key, so entries may share a name or an address.
  return (
    <BottomSheetInner title={t('asset-screen.market-data.sections.contracts')}>
      <BottomSheetBlurFlatList
        data={contracts}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item }) => <Contract {...item} />}
        ItemSeparatorComponent={Separator}
      />
    </BottomSheetInner>
  )
}

/**
 * Defined once, outside the sheet: a component created during render would be a new type each
 * time, and be mounted anew.
 */
const Separator = () => <ListSeparatorComponent color="inputsBorder" />

/**
 * The logo is hidden from screen readers, as the name beside it says the same.
 */
function Contract({ name, address, logo }: AssetContract) {
  const { colors } = useTheme()
  return (
    <View style={styles.entry}>
      <Image
        aria-hidden
        source={{ uri: logo }}
        style={[styles.logo, { backgroundColor: colors.background }]}
      />
      <View style={styles.texts}>
        <UiText font="medium">{name}</UiText>
        <UiText size={12} color="textGray">
          {address}
        </UiText>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 16,
    paddingStart: 16,
    paddingEnd: 12,
  },
  logo: { width: 32, height: 32, borderRadius: 16 },
  texts: { flex: 1, gap: 2 },
})
