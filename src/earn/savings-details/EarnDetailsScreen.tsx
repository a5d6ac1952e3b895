import { useEffect, useEffectEvent } from 'react'

import { balanceIsZero } from '@/core/decimal'
import { useFirstLoad } from '@/core/hooks/useFirstLoad'
import { getAssetTicker } from '@/core/text/assetTicker'
import { useLocale } from '@/i18n/useLocale'
import { navigateToEarnHistory } from '@/shell/navigation'
import { ScreenHeader } from '@/shell/stack/ScreenHeader'
import { DetailLine, DetailLines } from '@/ui/display/DetailLine'
import { formatPercent } from '@/ui/format/formatAmount'
import { UiText } from '@/ui/text/UiText'
import { useAssetFromStore } from '@/wallet/data/assets/useAssetFromStore'
import { LatestTransactionsSection } from '@/wallet/parts/LatestTransactionsSection'

import type { SavingsAccount } from '../data/savings/savingsRecords'
import { useSavingsAccount } from '../data/savings/useSavingsAccount'
import { useSavingsData } from '../data/savings/useSavingsData'
import { LATEST_COUNT } from '../data/transactionPages'
import { useAssetRecords } from '../data/useAssetRecords'
import { useReloadOnReturn } from '../data/useReloadOnReturn'
import { useWalletReload } from '../data/useWalletReload'
import { BalanceHeading, OfferHeading } from '../parts/details/DetailsHeading'
import { DetailsPage } from '../parts/details/DetailsPage'
import { EarnActionButtons } from '../parts/EarnActionButtons'
import { EarnedAmount } from '../parts/EarnedAmount'
import { EarnApyInfo } from '../parts/explanations'
import { EarnTransactionItem } from '../parts/history/EarnTransactionItem'
import { useSubject } from '../stack/useSubject'

export function EarnDetailsScreen() {
  const id = useSubject('id')
  return id && <Details key={id} tariffId={id} />
}

function Details({ tariffId }: { tariffId: string }) {
  const { t } = useLocale()
  const { account, awaited, reload } = useSavingsAccount(tariffId)
  const { askedFor, latestTransactions, fetchTransactions, resetCurrentAccount, resetLatestTransactions } =
    useSavingsData()
  const reloadWallet = useWalletReload()
  const latest = askedFor.latestOfTariffId === tariffId ? latestTransactions.items : []
  const currency = account?.tariff.currency
  useAssetRecords([currency])

  const loadTheRest = () =>
    Promise.all([fetchTransactions({ tariffId, limit: LATEST_COUNT }), reloadWallet()])
  useFirstLoad(loadTheRest)
  useReloadOnReturn(({ savingsStore }) => savingsStore.askedFor.latestOfTariffId === tariffId, loadTheRest)

  const leave = useEffectEvent(() => {
    resetCurrentAccount()
    resetLatestTransactions()
  })
  useEffect(() => () => leave(), [])

  return (
    <>
      <ScreenHeader
        title={currency ? 'earn.details.header-title' : undefined}
        titleOptions={{ asset: getAssetTicker(currency) }}
      />
      <DetailsPage
        loading={awaited}
        failed={!account}
        onRefresh={() => Promise.all([reload(), loadTheRest()])}
        testID="earn-details-screen"
        latest={
          <LatestTransactionsSection
            title={t('earn.transactions.latest')}
            viewAllLabel={t('earn.transactions.view-all')}
            items={latest.slice(0, LATEST_COUNT)}
            isLoading={false}
            renderItem={(item) => <EarnTransactionItem item={item} />}
            keyExtractor={(_, index) => String(index)}
            onViewAllPress={() => navigateToEarnHistory(tariffId)}
          />
        }
      >
        {account && <Account account={account} />}
      </DetailsPage>
    </>
  )
}

function Account({ account: { tariff, position } }: { account: SavingsAccount }) {
  const { t } = useLocale()
  const { currency } = tariff
  const { asset } = useAssetFromStore(currency)
  const interest = position.interest.value.amount
  const hasBalance = !balanceIsZero(position.balance.value.amount)
  const percent = formatPercent(tariff.apy)
  const apy = tariff.apy ? t('earn.details.apy', { value: percent }) : percent
  const apyColor = tariff.apy ? 'textSuccess' : 'textGray'

  return (
    <>
      {hasBalance ? (
        <BalanceHeading asset={currency} caption="earn.details.your-balance" balance={position.balance} />
      ) : (
        <OfferHeading asset={currency} name={asset?.name ?? ''}>
          <UiText size={20} font="medium" color={apyColor}>
            {apy}
          </UiText>
        </OfferHeading>
      )}
      <DetailLines>
        <DetailLine label="earn.details.annual-interest" info={<EarnApyInfo />}>
          <UiText font="medium" color={apyColor}>
            {apy}
          </UiText>
        </DetailLine>
        <DetailLine label="earn.details.total-earned">
          <EarnedAmount amount={interest} asset={currency} earning={hasBalance || !balanceIsZero(interest)} />
        </DetailLine>
      </DetailLines>
      <EarnActionButtons tariffId={tariff.id} showWithdrawButton={hasBalance} allPrimaryButtons />
    </>
  )
}
