import { useEffect, useEffectEvent, useRef } from 'react'

import { useMaintenanceEnd } from '@/core/api/useMaintenanceEnd'
import { getState, useAppSelector } from '@/core/state'
import { logReferralShared } from '@/integrations/analytics/log'
import { generateAppsFlyerReferralLink } from '@/integrations/attribution/appsFlyer'
import { useAuth } from '@/session/useAuth'
import { useActionRunner } from '@/ui/feedback/useActionRunner'
import { useShare } from '@/ui/feedback/useShare'
import { formatAmount } from '@/ui/format/formatAmount'

import { fetchReferralProgram } from './referralsActions'

/** A verified user's invitation. Each caller asks for it once at most, and only while nobody else has or does. */
export function useReferralProgram() {
  const run = useActionRunner()
  const { isVerified } = useAuth()
  const { share } = useShare()
  const program = useAppSelector((state) => state.referralsStore.program)
  const isLoadingProgram = useAppSelector((state) => state.referralsStore.loadingState.program)
  const asked = useRef(false)

  function ask() {
    // Another caller that was drawn in the same pass may have asked by now.
    if (getState().referralsStore.loadingState.program) return
    asked.current = true
    void run(fetchReferralProgram())
  }

  const missing = isVerified && !program && !isLoadingProgram
  const askOnce = useEffectEvent(() => {
    if (!asked.current) ask()
  })
  useEffect(() => {
    if (missing) askOnce()
  }, [missing])
  useMaintenanceEnd(() => {
    if (missing) ask()
  })

  const referralCode = program?.link.code
  const referralLink = (referralCode && generateAppsFlyerReferralLink({ referralCode })) || ''
  const reward = program?.reward.to_referrer

  return {
    program,
    referralLink,
    referralRewardLabel: reward ? formatAmount(reward.amount, reward.asset) : null,
    isLoadingProgram,
    /** `screen` names the caller in the analytics event. */
    async shareReferralLink(screen: string): Promise<void> {
      if (referralLink && (await share(referralLink))) logReferralShared(screen)
    },
  }
}
