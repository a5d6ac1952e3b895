import { Fragment, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { getAssetTicker } from '@/core/text/assetTicker'
import { useLocale } from '@/i18n/useLocale'
import { Preloader } from '@/ui/controls/Preloader'
import { UiLink } from '@/ui/controls/UiLink'
import { formatPercent } from '@/ui/format/formatAmount'
import { Search } from '@/ui/inputs/Search'
import { useSearch } from '@/ui/inputs/useSearch'
import { UiRow } from '@/ui/layout/UiRow'
import { ListSeparatorComponent } from '@/ui/lists/ListSeparatorComponent'
import { UiText } from '@/ui/text/UiText'

import type { CollateralLtv } from '../data/creditLineRecords'
import { CurrencyBadge } from '../parts/CurrencyBadge'

const COLLAPSED_ROWS = 4

/** How much may be borrowed against each asset. */
export function MaxLtvTable({
  collateral,
  loading,
}: {
  collateral: readonly CollateralLtv[]
  loading: boolean
}) {
  const { t } = useLocale()
  const { searchValue, onSearch, filterSearch } = useSearch(['ticker', 'asset'])
  const [expanded, setExpanded] = useState(false)

  const found = filterSearch(collateral.map((entry) => ({ ...entry, ticker: getAssetTicker(entry.asset) })))
  const shown = expanded ? found : found.slice(0, COLLAPSED_ROWS)

  const body = () => {
    if (loading) return <Preloader />
    if (shown.length === 0) {
      return (
        <UiText
          tx={`borrow.how-it-works.ltv-tiers.${searchValue ? 'no-results' : 'no-data'}`}
          color="textGray"
          center
        />
      )
    }
    return shown.map(({ asset, ltv }) => (
      <Fragment key={asset}>
        <View style={styles.row}>
          <CurrencyBadge asset={asset} size={24} fontSize={16} offset={8} />
          <UiText font="medium">{formatPercent(ltv)}</UiText>
        </View>
        <ListSeparatorComponent color="background" />
      </Fragment>
    ))
  }

  return (
    <>
      <Search
        size="medium"
        visibleCancelButton={false}
        autoFocus={false}
        placeholder={t('borrow.how-it-works.ltv-tiers.search-placeholder')}
        onChangeText={(query) => onSearch(query.trim())}
      />
      <UiRow column offset={12}>
        <View style={styles.row}>
          <UiText tx="borrow.how-it-works.ltv-tiers.asset" font="medium" uppercase />
          <UiText tx="borrow.how-it-works.ltv-tiers.ltv" font="medium" />
        </View>
        <ListSeparatorComponent color="background" />
        {body()}
      </UiRow>
      {found.length > COLLAPSED_ROWS && (
        <UiLink size={14} center onPress={() => setExpanded(!expanded)}>
          {t(`borrow.how-it-works.ltv-tiers.${expanded ? 'show-less' : 'show-more'}`)}
        </UiLink>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
})
