/*
 * Connects each product's explanation to its terms in the store. Each content asks for its list on
 * first load, shows a skeleton shaped like its own text until there is something to say, then
 * passes the list and the locale to the text builders.
 */
import { useFirstLoad } from '@/core/hooks/useFirstLoad'
import { useLocale } from '@/i18n/useLocale'

import { Explanation, SkeletonExplanation } from './Explanation'
import { fixedTexts, flexibleTexts, stakingTexts } from './explanationTexts'
import { useSavingsData } from '../data/savings/useSavingsData'
import { useStakingData } from '../data/staking/useStakingData'

export function HowItWorksFlexibleContent() {
  const { locale } = useLocale()
  const { flexTariffs, isLoadingFlexTariffs, fetchFlexTariffsList } = useSavingsData()
  const loaded = useFirstLoad(fetchFlexTariffsList)
  // The skeleton needs an empty list as well as a load not yet done, so tariffs already held stay
  // visible during a reload. If loading ends with nothing, the explanation appears with an empty
  // list of names.
  if (flexTariffs.length === 0 && (!loaded || isLoadingFlexTariffs)) {
    return <SkeletonExplanation step={[100, 80]} rate={[100, 100, 60]} />
  }
  return <Explanation {...flexibleTexts(flexTariffs, locale)} />
}

export function HowItWorksFixedContent() {
  const { locale } = useLocale()
  const { fixedTariffs, isLoadingFixedTariffs, fetchFixedTariffsList } = useSavingsData()
  const loaded = useFirstLoad(fetchFixedTariffsList)
  if (fixedTariffs.length === 0 && (!loaded || isLoadingFixedTariffs)) {
    return <SkeletonExplanation step={[100, 80]} rate={[100, 100, 100, 60]} />
  }
  return <Explanation {...fixedTexts(fixedTariffs, locale)} />
}

export function HowItWorksStakingContent() {
  const { locale } = useLocale()
  const { assets, isLoadingAssets, fetchAssets } = useStakingData()
  const loaded = useFirstLoad(fetchAssets)
  if (assets.length === 0 && (!loaded || isLoadingAssets)) {
    return <SkeletonExplanation step={[70, 100]} rate={[100, 100, 60]} />
  }
  return <Explanation {...stakingTexts(assets, locale)} />
}
