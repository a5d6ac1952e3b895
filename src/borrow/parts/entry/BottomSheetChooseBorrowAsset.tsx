/*
 * Asks the user for the asset to borrow and reports the answer after the sheet has closed. The
 * choice is kept here until it is confirmed, and confirming is off until there is one. The assets
 * come from the borrow store, which is filled from here if it is empty at the start. Opening and
 * closing share one duration, which delays both the first request and the callbacks.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet } from 'react-native'

import { delay } from '@/core/platform'
import { useLocale } from '@/i18n/useLocale'
import { UiButton } from '@/ui/controls/UiButton'
import { BottomSheetBlurScrollView } from '@/ui/sheets/BottomSheetBlurScrollView'
import { BottomSheetInner } from '@/ui/sheets/BottomSheetInner'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'
import { UiText } from '@/ui/text/UiText'

import { BorrowAssetSelector } from './BorrowAssetSelector'
import { useBorrowData } from '../../data/useBorrowData'
import { SheetButtons } from '../SheetButtons'

export interface BottomSheetChooseBorrowAssetProps {
  /**
   * Falls back to the general title for choosing a borrow asset.
   */
  title?: string
  description?: string
  /** Both are called once the sheet has closed. */
  onConfirm?: (code: string) => void
  onCancel?: () => void
}

/** What the sheet takes to rise or to go. */
const MOVING_MS = 300
const LIST_MAX_HEIGHT = 500

export function BottomSheetChooseBorrowAsset({
  title,
  description,
  onConfirm,
  onCancel,
}: BottomSheetChooseBorrowAssetProps) {
  const { t } = useLocale()
  const { hideBottomSheet } = useBottomSheet()
  const { assets, isLoading } = useBorrowableAssets()
  const [selected, setSelected] = useState<string>()

  // Hides the sheet first and calls back 300 ms later, so that whatever the callback opens doesn't
  // compete with a sheet still on its way down.
  async function leave(then: (() => void) | undefined) {
    hideBottomSheet()
    await delay(MOVING_MS)
    then?.()
  }

  return (
    <BottomSheetInner
      title={title ?? t('borrow.open-credit-line.choose-borrow-asset.title')}
      titleOffset={16}
    >
      <BottomSheetBlurScrollView
        style={{ maxHeight: LIST_MAX_HEIGHT }}
        contentContainerStyle={styles.content}
      >
        {description ? <UiText center>{description}</UiText> : null}
        <BorrowAssetSelector
          assets={assets}
          selectedAssetCode={selected}
          onSelectAsset={setSelected}
          isLoading={isLoading}
        />
      </BottomSheetBlurScrollView>
      <SheetButtons>
        <UiButton type="secondary" fullWidth onPress={() => leave(onCancel)}>
          withdrawal-screen.confirmation.buttons.cancel
        </UiButton>
        <UiButton
          fullWidth
          disabled={!selected}
          onPress={() => selected && leave(() => onConfirm?.(selected))}
        >
          withdrawal-screen.confirmation.buttons.confirm
        </UiButton>
      </SheetButtons>
    </BottomSheetInner>
  )
}

/** Asks only if the store has none, and only once the sheet stands: an answer would make it stutter as it rises. */
function useBorrowableAssets() {
  const borrow = useBorrowData()
  // Read once, when the sheet mounts: a store that holds assets by then starts no request from
  // here.
  const [awaited, setAwaited] = useState(borrow.filteredAssetsBorrow.length === 0)

  // An effect event sees the current `borrow` without being a dependency, so a change in the store
  // doesn't restart the timer.
  const load = useEffectEvent(async () => {
    // The lending assets are asked for only after the overview has succeeded, and are not waited
    // for: their own loading flag covers the rest.
    if (await borrow.fetchBorrowOverview()) void borrow.fetchLendingAssets()
    setAwaited(false)
  })
  useEffect(() => {
    if (!awaited) return undefined
    const timer = setTimeout(() => void load(), MOVING_MS)
    // A sheet that goes within the 300 ms takes its timer along, and no request is made.
    return () => clearTimeout(timer)
  }, [awaited])

  // `awaited` counts as loading because no request runs during the first 300 ms; without it the
  // list would show its notice of no results as the sheet rises.
  return {
    assets: borrow.filteredAssetsBorrow,
    isLoading: awaited || borrow.isLoadingOverview || borrow.fetchLendingAssetsIsLoading,
  }
}

const styles = StyleSheet.create({ content: { gap: 16 } })
