import { useEffect, useEffectEvent } from 'react'
import { StyleSheet } from 'react-native'

import { useLocale } from '@/i18n/useLocale'
import { walletDepositNetworkSelect, walletWithdrawalNetworkSelect } from '@/integrations/analytics/taps'
import { BottomSheetBlurScrollView } from '@/ui/sheets/BottomSheetBlurScrollView'
import { BottomSheetInner } from '@/ui/sheets/BottomSheetInner'
import { type SheetKinds } from '@/ui/sheets/sheetKinds'
import { UiText } from '@/ui/text/UiText'
import { screenHeight } from '@/ui/theme/tokens'
import { type Gateway } from '@/wallet/data/assets/gateway'
import { useCheckCachedAssets } from '@/wallet/data/assets/useCheckCachedAssets'

import { NetworkCard } from './NetworkCard'
import { useNetwork } from '../data/useNetwork'

type BottomSheetNetworkProps = SheetKinds['deposit'] & { isDeposit: boolean }

/** The choice of a network. It stays open: whoever gets the pick closes it. */
export function BottomSheetNetwork({ networks, currencyCode, isDeposit, onSelect }: BottomSheetNetworkProps) {
  const { t } = useLocale()
  const { getSortedNetworks, getNetworkAssetCode } = useNetwork()
  const sorted = getSortedNetworks(networks)

  const iconCodes = sorted.map(({ name }) => getNetworkAssetCode(name)).filter(Boolean)
  const { checkAndFetchAssets } = useCheckCachedAssets(iconCodes)
  const loadIcons = useEffectEvent(() => void checkAndFetchAssets())
  const icons = iconCodes.join()
  useEffect(() => loadIcons(), [icons])

  function select(gate: Gateway) {
    onSelect(gate)
    const log = isDeposit ? walletDepositNetworkSelect : walletWithdrawalNetworkSelect
    log(gate.name)
  }

  return (
    <BottomSheetInner title={t('network-bottom-sheet.title')}>
      <BottomSheetBlurScrollView style={styles.list} contentContainerStyle={styles.cards}>
        <UiText
          tx={isDeposit ? 'network-bottom-sheet.info-deposit' : 'network-bottom-sheet.info-withdrawal'}
          size={12}
          color="textGray"
          center={isDeposit}
          style={styles.description}
        />
        {sorted.map((gate) => (
          <NetworkCard
            key={gate.name}
            item={gate}
            currencyCode={currencyCode}
            isDeposit={isDeposit}
            onPress={() => select(gate)}
          />
        ))}
      </BottomSheetBlurScrollView>
    </BottomSheetInner>
  )
}

const styles = StyleSheet.create({
  list: { maxHeight: screenHeight * 0.69 },
  cards: { gap: 8 },
  description: { marginBottom: 8 },
})
