import { StyleSheet, View } from 'react-native'

import type { MessageKey } from '@/i18n/i18n'
import { RouterHeader } from '@/shell/headers/RouterHeader'
import { contentColumn } from '@/ui/layout/contentWidth'
import { HorizontalSafeArea } from '@/ui/layout/HorizontalSafeArea'
import { ScreenModal } from '@/ui/layout/ScreenModal'
import { flex1 } from '@/ui/theme/tokens'
import { useTheme } from '@/ui/theme/useTheme'
import type { Asset } from '@/wallet/data/assets/asset'
import type { AssetScope } from '@/wallet/data/assets/assetTerms'

import { AssetsListScreenBody } from './AssetsListScreenBody'
import { ExchangeAssetsListScreenBody } from './ExchangeAssetsListScreenBody'

interface ModalAssetsListProps {
  title: MessageKey
  description?: MessageKey
  visible: boolean
  scope?: AssetScope
  filter?: (asset: Asset) => boolean
  onClose: () => void
  onPressAsset: (asset: Asset) => void
}

/** Chooses an asset, over the whole screen. Every opening starts afresh. */
export function ModalAssetsList({
  title,
  visible,
  scope = 'portfolio',
  onClose,
  ...list
}: ModalAssetsListProps) {
  const { colors } = useTheme()
  return (
    <ScreenModal animationType="slide" visible={visible} onRequestClose={onClose}>
      <HorizontalSafeArea style={[flex1, { backgroundColor: colors.authBackground }]}>
        <RouterHeader floating withContainer visibleBackButton title={title} onPressBackButton={onClose} />
        <View style={styles.body}>
          {scope === 'exchange' ? (
            <ExchangeAssetsListScreenBody withSearch {...list} />
          ) : (
            <AssetsListScreenBody scope={scope} {...list} />
          )}
        </View>
      </HorizontalSafeArea>
    </ScreenModal>
  )
}

const styles = StyleSheet.create({
  body: {
    flex: 1,
    gap: 16,
    ...contentColumn,
    paddingTop: 8,
    paddingHorizontal: 8,
  },
})
