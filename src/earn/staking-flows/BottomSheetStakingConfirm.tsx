/*
 * Shows what a staking move entails and, on confirm, sends it through the operation that
 * `operations` names for its kind. Once the request has resolved the stakes are rechecked, with
 * the error if there was one, and a result other than null leads on to `onSuccess`. That callback
 * gets the position as it stood at the first render, from which the success text is reckoned. The
 * rows after asset and amount depend on the kind and come from `useConsequences`.
 */
import { useEffect, useState, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { useAppDispatch } from '@/core/state'
import { useLocale } from '@/i18n/useLocale'
import { formatAmount, formatPercent } from '@/ui/format/formatAmount'
import {
  BottomSheetCommonConfirmation,
  type ConfirmationField,
  type ConfirmationForm,
} from '@/ui/sheets/BottomSheetCommonConfirmation'
import { UiText } from '@/ui/text/UiText'
import { motion } from '@/ui/theme/motion'
import { flexShrink1 } from '@/ui/theme/tokens'

import { operations, type StakingFlow } from './stakingFlows'
import { formatStakingWaiting } from '../data/staking/formatStakingWaiting'
import { recheckStakes } from '../data/staking/recheckStakes'
import type { StakingPosition } from '../data/staking/stakingRecords'
import { useStakingOperations, useStakingPosition } from '../data/staking/useStakingData'
import { Beside } from '../parts/Beside'
import { StakingApyInfo, StakingUnbondingInfo } from '../parts/explanations'
import { AssetValue } from '../parts/forms/AssetNames'

interface BottomSheetStakingConfirmProps {
  flow: StakingFlow
  amount: string
  /** Given the stake as the sheet was opened with it. */
  onSuccess: (before: StakingPosition | null, isOpen: () => boolean) => void
}

/** Sends the one request of a flow. After a failure it stays, and a retry carries the same operation id. */
export function BottomSheetStakingConfirm({ flow, amount, onSuccess }: BottomSheetStakingConfirmProps) {
  const { t } = useLocale()
  const dispatch = useAppDispatch()
  const staking = useStakingOperations()
  const consequences = useConsequences(flow)
  const arrived = useArrived()
  const { kind, asset, operationId } = flow
  const position = useStakingPosition(asset)
  // State keeps the first value while `position` goes on changing with the store. The success text
  // adds the amount to this one: 10 staked and 2 more make 12. Had a refreshed position of 12 been
  // taken instead, the move would count twice and read 14.
  const [before] = useState(position)

  // The result tells whether the move went through, while the error itself arrives by callback and
  // is held in `failure` for the recheck. After a success `failure` is still undefined.
  const send = async (sheet: ConfirmationForm) => {
    let failure: unknown
    const callbacks = { error: (error: unknown) => (failure = error) }
    const result = await staking[operations[kind]]({ operationId, asset, amount, callbacks })
    // Submitting ends before anything else happens, so that a sheet that stays after a failure can
    // be used for a retry.
    sheet.setSubmitting(false)
    recheckStakes(dispatch, asset, failure)
    // `isOpen` is passed on uncalled, so that the success step can ask at its own moment whether
    // this sheet is still there.
    if (result !== null) onSuccess(before, sheet.isOpen)
  }

  return (
    <View style={[flexShrink1, !arrived && styles.untouchable]}>
      <BottomSheetCommonConfirmation
        title={t(`earn.staking.${kind}.confirm-title`)}
        fields={[
          { label: t(`earn.staking.${kind}.row`), component: <AssetValue asset={asset} /> },
          { label: t(`earn.staking.${kind}.amount`), value: formatAmount(amount, asset) },
          ...consequences,
        ]}
        submitButtonLabel={`earn.staking.${kind}.buttons.confirm`}
        cancelButtonLabel={`earn.staking.${kind}.buttons.cancel`}
        onSubmit={send}
      />
    </View>
  )
}

/** Confirm appears where Continue stood: the second half of a double tap must not move money. */
function useArrived(): boolean {
  const [arrived, setArrived] = useState(false)
  // Until the timer fires, the wrapping view has `pointerEvents` set to none, which covers the
  // cancel button as well as confirm.
  useEffect(() => {
    const timer = setTimeout(() => setArrived(true), motion.sheet)
    // A sheet closed before the time is up takes its timer with it, so no state is set after
    // unmount.
    return () => clearTimeout(timer)
  }, [])
  return arrived
}

/** What a confirmation says after asset and amount. */
function useConsequences({ kind, asset, assetInfo }: StakingFlow): ConfirmationField[] {
  const { t, locale } = useLocale()
  const position = useStakingPosition(asset)
  const unbonding = {
    label: t('earn.staking.details.unbonding-period'),
    value: formatStakingWaiting(assetInfo.unstaking_waiting, locale),
  }
  // A claim needs no waiting periods, so it gets a single note. The kinds are settled by early
  // returns, and what follows the two checks is for a stake alone.
  if (kind === 'claim') return [{ type: 'info-alt', value: t('earn.staking.claim.confirm-info') }]
  if (kind === 'unstake')
    return [unbonding, { type: 'info-alt', value: t('earn.staking.unstake.confirm-warning') }]

  // `||` passes over an empty string as well as a missing value: first the rate of the user's own
  // stake, then that of the asset, then 0. A rate of '0' is a non-empty string and is shown as it
  // is.
  const apy = formatPercent(position?.current_apy || assetInfo.apy || '0')
  return [
    { label: 'APY', component: explained(apy, <StakingApyInfo iconColor="text" />) },
    {
      label: t('earn.staking.details.activation-period'),
      value: formatStakingWaiting(assetInfo.staking_waiting, locale),
    },
    {
      label: unbonding.label,
      component: explained(unbonding.value, <StakingUnbondingInfo iconColor="text" />),
    },
  ]
}

/**
 * Sets a value and its info icon side by side, for rows that need a component in place of a plain
 * value.
 */
const explained = (value: string, info: ReactNode) => (
  <Beside>
    <UiText font="medium">{value}</UiText>
    {info}
  </Beside>
)

const styles = StyleSheet.create({ untouchable: { pointerEvents: 'none' } })
