/*
 * Binds each explanation to its title and text, so that a card or page picks one by component and
 * doesn't repeat message keys. The caller decides only how the icon looks.
 */
import { InfoTooltip, type InfoTooltipProps } from '@/ui/feedback/InfoTooltip'

/**
 * Kept to the icon's props on purpose: they are spread last, and a wider type would let a caller
 * replace the texts.
 */
type Look = Pick<InfoTooltipProps, 'iconColor' | 'iconSize'>

export function EarnApyInfo(look: Look) {
  return <InfoTooltip title="earn.info.apy.title" description="earn.info.apy.description" {...look} />
}

export function EarnAprInfo(look: Look) {
  return <InfoTooltip title="earn.info.apr.title" description="earn.info.apr.description" {...look} />
}

export function EarnAprPeriodInfo(look: Look) {
  return (
    <InfoTooltip
      title="earn.info.apr-period.title"
      description="earn.info.apr-period.description"
      {...look}
    />
  )
}

export function StakingApyInfo(look: Look) {
  return (
    <InfoTooltip
      title="earn.staking.info.apy.title"
      description="earn.staking.info.apy.description"
      {...look}
    />
  )
}

export function StakingUnbondingInfo(look: Look) {
  return (
    <InfoTooltip
      title="earn.staking.info.unbonding.title"
      description="earn.staking.info.unbonding.description"
      {...look}
    />
  )
}
