import { useLocalSearchParams } from 'expo-router'
import { useState } from 'react'

import { EarnDepositSchema, EarnFixedDepositSchema } from '@/core/forms/savingsSchemas'
import { useFirstLoad } from '@/core/hooks/useFirstLoad'
import { usePollWhileFocused } from '@/core/hooks/usePollWhileFocused'
import { routeText } from '@/core/links/routeText'
import { useAppDispatch } from '@/core/state'
import { useLocale } from '@/i18n/useLocale'
import { UiPillTabs } from '@/ui/choices/UiPillTabs'
import { DetailLine } from '@/ui/display/DetailLine'
import { FailureNotice } from '@/ui/feedback/FailureNotice'
import { formatAmount } from '@/ui/format/formatAmount'
import { UiRow } from '@/ui/layout/UiRow'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { useAssetFromStore } from '@/wallet/data/assets/useAssetFromStore'
import { fetchBalances } from '@/wallet/data/finance/financeActions'

import { fixedChoices, promoRate } from './fixedChoices'
import { FixedTerms } from './FixedTerms'
import { FlexibleTerms, PromoBanner } from './FlexibleTerms'
import { SkeletonEarnDeposit } from './SkeletonEarnDeposit'
import { useDepositConfirmations } from './useDepositConfirmations'
import { useSavingsAccount } from '../data/savings/useSavingsAccount'
import { useSavingsData } from '../data/savings/useSavingsData'
import { useAssetRecords } from '../data/useAssetRecords'
import { useWalletReload } from '../data/useWalletReload'
import { AssetHeading } from '../parts/forms/AssetNames'
import { SavingsAmountForm } from '../parts/forms/SavingsAmountForm'
import { useSubject } from '../stack/useSubject'

export function EarnDepositScreen() {
  const tariffId = useSubject('tariffId')
  const { accountType, bestRate } = useLocalSearchParams()
  const [attempt, setAttempt] = useState(1)
  return (
    <UiScreenContainer testID="earn-deposit-screen">
      {tariffId && (
        <Deposit
          key={`${tariffId}/${attempt}`}
          tariffId={tariffId}
          startsFlexible={accountType === 'flexible'}
          bestRate={routeText(bestRate)}
          onRetry={() => setAttempt(attempt + 1)}
        />
      )}
    </UiScreenContainer>
  )
}

interface DepositProps {
  /** Of the asset's flexible tariff; where it has none, of a fixed one. */
  tariffId: string
  startsFlexible: boolean
  bestRate: string | undefined
  /** Begins anew after a failed load. */
  onRetry: () => void
}

function Deposit({ tariffId, startsFlexible, bestRate, onRetry }: DepositProps) {
  const { t } = useLocale()
  const dispatch = useAppDispatch()
  const { currentAccount, fixedTariffs, individualFixedTariffs, fetchFixedTariffsList } = useSavingsData()
  const tariffsLoaded = useFirstLoad(fetchFixedTariffsList)
  const reloadWallet = useWalletReload()
  useFirstLoad(reloadWallet)
  usePollWhileFocused(() => dispatch(fetchBalances()), { fetchOnFocus: false })

  // Only the list tells which kind of tariff this is, and a link may come before it: a fixed one has no account.
  const allFixed = [...fixedTariffs, ...individualFixedTariffs]
  const kindKnown = allFixed.length > 0 || tariffsLoaded || currentAccount?.tariff.id === tariffId
  const fixedOnly = allFixed.find(({ id }) => id === tariffId)
  const { account, awaited } = useSavingsAccount(kindKnown && !fixedOnly ? tariffId : undefined)
  const { submitting, confirmFixed, confirmFlexible } = useDepositConfirmations()
  const [wantsFlexible, setWantsFlexible] = useState(startsFlexible)
  const [chosenId, choose] = useState<string>()

  const asset = (fixedOnly ?? account?.tariff)?.currency.toLowerCase()
  const balance = useAssetFromStore(asset).asset?.balance ?? ''
  useAssetRecords([asset])

  const flexible = wantsFlexible && !fixedOnly
  if (awaited || !kindKnown) return <SkeletonEarnDeposit />
  if (!asset || (!flexible && tariffsLoaded && allFixed.length === 0))
    return <FailureNotice onRetry={onRetry} />

  const choices = fixedChoices(asset, fixedTariffs, individualFixedTariffs, chosenId)
  const { periods, selected } = choices
  const hasBoth = account !== null && periods.length > 0
  const walletBalance = (
    <DetailLine label="earn.create-savings.wallet-balance">{formatAmount(balance, asset)}</DetailLine>
  )

  const form = flexible
    ? {
        schema: EarnDepositSchema(account?.tariff.min_deposit.amount ?? '0', asset),
        onSubmit: account ? confirmFlexible(account) : undefined,
      }
    : {
        schema: EarnFixedDepositSchema(
          selected?.min_deposit.amount ?? '0',
          selected?.balance_limit.amount ?? '0',
          asset,
        ),
        onSubmit: selected && confirmFixed(selected),
        below: <FixedTerms {...choices} onSelect={choose} disabled={submitting} />,
      }

  return (
    <SavingsAmountForm
      {...form}
      above={
        <>
          <UiRow column offset={40}>
            <AssetHeading asset={asset} />
            {hasBoth && (
              <UiPillTabs
                items={[t('earn.tabs.fixed'), t('earn.tabs.flexible')]}
                selectedIndex={flexible ? 1 : 0}
                onChange={(index) => setWantsFlexible(index === 1)}
              />
            )}
          </UiRow>
          {flexible && hasBoth && <PromoBanner rate={promoRate(bestRate, account.tariff.apy, periods)} />}
          {flexible ? <FlexibleTerms account={account}>{walletBalance}</FlexibleTerms> : walletBalance}
        </>
      }
      asset={asset}
      balance={balance}
      fromWallet
      label="earn.deposit.input-label"
      submitLabel="earn.create-savings.buttons.create"
      explainsPercentages
      submitting={submitting}
      testID="earn-deposit"
    />
  )
}
