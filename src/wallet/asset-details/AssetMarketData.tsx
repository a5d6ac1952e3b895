import { useEffect, useEffectEvent, useState, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import type { Money } from '@/core/api/readers'
import { useAppDispatch } from '@/core/state'
import { getAssetTicker } from '@/core/text/assetTicker'
import type { MessageKey } from '@/i18n/i18n'
import {
  assetPageCirculatingSupplyTap,
  assetPageMarketCapTap,
  assetPageNetworksTap,
  assetPageTotalSupplyTap,
} from '@/integrations/analytics/taps'
import { Preloader } from '@/ui/controls/Preloader'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { UiAvatarGroup } from '@/ui/display/UiAvatarGroup'
import { formatAmount } from '@/ui/format/formatAmount'
import { Icon } from '@/ui/icons/Icon'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'
import { UiText } from '@/ui/text/UiText'
import { flexShrink1, tabularFigures } from '@/ui/theme/tokens'

import type { AssetContract } from './BottomSheetAssetContracts'
import { fetchAssetInfo } from '../data/assets/assetsActions'
import type { AssetDescription } from '../data/assets/AssetsAPI'
import type { AssetScope } from '../data/assets/assetTerms'
import { GroundLine } from '../parts/GroundLine'

interface AssetMarketDataProps {
  assetCode: string
  scopes?: AssetScope[]
}

/** Size and supply of an asset, and where its token lives. Nothing, if the server cannot tell. */
export function AssetMarketData({ assetCode, scopes = ['wallet'] }: AssetMarketDataProps) {
  const { isLoading, description } = useDescription(assetCode, scopes)

  if (isLoading) {
    return (
      <View style={styles.loading}>
        <Preloader />
      </View>
    )
  }
  if (!description?.market_data) return null

  const { market_cap, circulating_supply, total_supply } = description.market_data
  const contracts = (description.contracts ?? []).map((contract) => ({
    name: getAssetTicker(contract.platform_name, { fallbackToOriginal: true }),
    address: contract.contract_address,
    logo: contract.platform_logo,
  }))

  return (
    <View style={styles.section}>
      <UiText tx="asset-screen.market-data.title" uppercase role="heading" color="textGray" />
      <View testID="asset-market-data-card">
        <Figure
          label="asset-screen.market-data.sections.market-cap"
          money={market_cap}
          onPress={() => assetPageMarketCapTap(assetCode)}
        />
        <GroundLine space={12} />
        <Figure
          label="asset-screen.market-data.sections.circulating-supply"
          money={circulating_supply}
          onPress={() => assetPageCirculatingSupplyTap(assetCode)}
        />
        <GroundLine space={12} />
        <Contracts contracts={contracts} onOpen={() => assetPageNetworksTap(assetCode)} />
        <GroundLine space={12} />
        <Figure
          label="asset-screen.market-data.sections.total-supply"
          money={total_supply}
          onPress={() => assetPageTotalSupplyTap(assetCode)}
        />
      </View>
    </View>
  )
}

function useDescription(assetCode: string, scopes: AssetScope[]) {
  const dispatch = useAppDispatch()
  const { hideBottomSheet } = useBottomSheet()
  const [answer, setAnswer] = useState<{ assetCode: string; description?: AssetDescription | null }>()

  const ask = useEffectEvent(() =>
    dispatch(fetchAssetInfo({ scopes, asset: { asset: assetCode.toUpperCase() } })),
  )
  const closeSheet = useEffectEvent(() => hideBottomSheet())
  useEffect(() => {
    let wanted = true
    void ask().then((outcome) => {
      const description = fetchAssetInfo.fulfilled.match(outcome) ? outcome.payload.asset.description : null
      if (wanted) setAnswer({ assetCode, description })
    })
    return () => {
      wanted = false
      closeSheet()
    }
  }, [assetCode])

  return { isLoading: answer?.assetCode !== assetCode, description: answer?.description }
}

interface FigureProps {
  label: MessageKey
  money: Money
  onPress: () => void
}

function Figure({ label, money, onPress }: FigureProps) {
  return (
    <View style={[styles.row, styles.wrapping]}>
      <UiText tx={label} onPress={onPress} style={flexShrink1} />
      <Value onPress={onPress}>{formatAmount(money.asset ? money.amount : null, money.asset)}</Value>
    </View>
  )
}

function Contracts({ contracts, onOpen }: { contracts: AssetContract[]; onOpen: () => void }) {
  const { showBottomSheet } = useBottomSheet()

  function open() {
    onOpen()
    showBottomSheet('assetContracts', { contracts })
  }

  return (
    <UiTouchable
      role="button"
      disabled={contracts.length === 0}
      hitSlop={{ top: 12, bottom: 12 }}
      onPress={open}
      style={styles.row}
      testID="asset-market-data-contracts"
    >
      <UiText tx="asset-screen.market-data.sections.contracts" style={flexShrink1} />
      {contracts.length > 0 ? (
        <View style={styles.row}>
          <UiAvatarGroup size="s" maxItems={5} items={contracts.map(({ logo }) => ({ imageSrc: logo }))} />
          <Icon name="chevron-down" size={16} color="primary" />
        </View>
      ) : (
        <Value>-</Value>
      )}
    </UiTouchable>
  )
}

function Value({ children, onPress }: { children: ReactNode; onPress?: () => void }) {
  return (
    <UiText size={16} font="medium" uppercase right onPress={onPress} style={styles.value}>
      {children}
    </UiText>
  )
}

const styles = StyleSheet.create({
  loading: { height: 151, justifyContent: 'center' },
  section: { gap: 12, paddingTop: 24, paddingHorizontal: 8 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8, minHeight: 20 },
  // A figure that does not fit beside its label goes under it in one piece.
  wrapping: { flexWrap: 'wrap', rowGap: 2 },
  value: { ...flexShrink1, ...tabularFigures, marginStart: 'auto' },
})
