/*
 * Introduces earn to a user without positions: a picture, tabs with the promises of each product,
 * and buttons to start or to read more. The selected tab is kept here because the help button
 * needs it to open the explanation of the same product.
 */
import { useState } from 'react'
import { useWindowDimensions } from 'react-native'

import { CommonZeroState } from '@/home/parts/CommonZeroState'
import { ZeroStateButtonsRow } from '@/home/parts/ZeroStateButtonsRow'
import { useLocale } from '@/i18n/useLocale'
import { navigateToEarnHowItWorks } from '@/shell/navigation'
import { UiButton } from '@/ui/controls/UiButton'
import { EqualShares } from '@/ui/layout/EqualShares'
import { shouldUseJapaneseNarrowLayout } from '@/ui/layout/narrowLayout'
import { UiRow } from '@/ui/layout/UiRow'
import { useTheme } from '@/ui/theme/useTheme'
import Earn from '@assets/illustrations/earn-tab-empty.svg'

import { useEarnPromises } from './useEarnPromises'
import { useEarnProducts } from '../data/useEarnProducts'
import { ButtonStartEarning } from '../parts/ButtonStartEarning'

/** What a user sees who has neither saved nor staked. */
export function EarnOnboarding({ onCreateStaking }: { onCreateStaking: () => void }) {
  const { colors } = useTheme()
  const { locale } = useLocale()
  const { width } = useWindowDimensions()
  const products = useEarnProducts()
  const tabs = useEarnPromises()
  // One index serves two lists. The tabs are mapped from the same products in the same order, so
  // index 1 is the flexible product in both; sorting or filtering only one of them would open the
  // wrong help page.
  const [activeIndex, setActiveIndex] = useState(0)

  const save = <ButtonStartEarning type="primary" tx="earn.buttons.start-saving" />
  // False when staking is not open, which React renders as nothing, leaving the saving button
  // alone in either layout.
  const stake = products.includes('staking') && (
    <UiButton type="secondary" fullWidth haptic onPress={onCreateStaking}>
      earn.buttons.start-staking
    </UiButton>
  )

  // The same two buttons are stacked when the locale and the window's width call for the narrow
  // layout, and otherwise stand side by side in equal shares.
  return (
    <CommonZeroState
      picture={Earn}
      title="zero-state.earn.title"
      subtitle="zero-state.earn.subtitle"
      colors={{
        background: colors.zeroStateBackgroundPaleAqua,
        icon: colors.zeroStateIconPaleAqua,
        badge: colors.zeroStateBadgePaleAqua,
      }}
      tabs={tabs}
      onTabChange={setActiveIndex}
      buttons={
        <ZeroStateButtonsRow onHelpPress={() => navigateToEarnHowItWorks({ tab: products[activeIndex] })}>
          {shouldUseJapaneseNarrowLayout(locale, width) ? (
            <UiRow column offset={8}>
              {save}
              {stake}
            </UiRow>
          ) : (
            <EqualShares>
              {save}
              {stake}
            </EqualShares>
          )}
        </ZeroStateButtonsRow>
      }
    />
  )
}
