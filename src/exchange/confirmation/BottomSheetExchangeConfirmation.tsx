import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { isRefusal } from '@/core/api/isRefusal'
import type { Money } from '@/core/api/readers'
import { requestStoreReview } from '@/core/requestStoreReview'
import { getState, useAppDispatch, useAppSelector } from '@/core/state'
import { getAssetTicker } from '@/core/text/assetTicker'
import { screenReader } from '@/device/screenReader'
import { useLocale } from '@/i18n/useLocale'
import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { Preloader } from '@/ui/controls/Preloader'
import { UiButton } from '@/ui/controls/UiButton'
import { DetailLine, DetailLines } from '@/ui/display/DetailLine'
import { UiNotification } from '@/ui/feedback/UiNotification'
import { useActionRunner } from '@/ui/feedback/useActionRunner'
import { useNotifications } from '@/ui/feedback/useNotifications'
import { formatAmount, formatPrice } from '@/ui/format/formatAmount'
import { EqualShares } from '@/ui/layout/EqualShares'
import { ListSeparatorComponent } from '@/ui/lists/ListSeparatorComponent'
import { BottomSheetBlurScrollView } from '@/ui/sheets/BottomSheetBlurScrollView'
import { BottomSheetInner } from '@/ui/sheets/BottomSheetInner'
import { UiText } from '@/ui/text/UiText'
import { recheckBalances } from '@/wallet/data/finance/recheckBalances'

import { fetchExchangeExecute } from '../data/exchangeActions'
import type { ExchangeEstimate } from '../data/ExchangeAPI'
import { matchesExchangeEstimate } from '../data/matchesExchangeEstimate'
import { NextUpdate } from '../parts/NextUpdate'

interface ExchangeConfirmationProps {
  from: Money
  to: { asset: string }
  /** Just before the request goes out. */
  onExecute: () => void
  onCancel: () => void
  onComplete: () => void
  /** The server has said no. */
  onError: () => void
  /** What became of the exchange is unknown. The sheet stays, and can send it again. */
  onUnanswered: () => void
}

declare module '@/ui/sheets/sheetKinds' {
  interface SheetKinds {
    exchangeConfirmation: ExchangeConfirmationProps
  }
}

/** Also of money: after a swap its field may hold more decimals than a price has, and all of them are paid. */
const toTheLastDigit = { decimalDigits: 20 }

const inUpperCase = ({ asset, amount }: Money): Money => ({ asset: asset.toUpperCase(), amount })

/**
 * Shows the newest estimate for the amount to pay, and executes the one that it shows. The form renews it. While it is
 * unknown what became of that, Confirm sends the same request again, which the server doesn't carry out twice.
 */
export function BottomSheetExchangeConfirmation({
  from,
  to,
  onExecute,
  onCancel,
  onComplete,
  onError,
  onUnanswered,
}: ExchangeConfirmationProps) {
  const { t } = useLocale()
  const dispatch = useAppDispatch()
  const run = useActionRunner()
  const { showNotification } = useNotifications()
  const current = useAppSelector(({ exchangeStore: { estimate } }) =>
    matchesExchangeEstimate(estimate, { from, to_asset: to.asset }) ? estimate : null,
  )
  const loading = useAppSelector((state) => state.exchangeStore.loadingState)
  const error = useAppSelector((state) => state.exchangeStore.errors.estimate?.message)
  // From the first press on, the sheet keeps to its figures, whatever the form does with its estimate.
  const [confirmed, setConfirmed] = useState<ExchangeEstimate>()
  const [decided, setDecided] = useState(false)
  const estimate = confirmed ?? current

  const renewal = loading.estimate ? t('exchange-screen.form.updating') : error
  const news = confirmed ? undefined : renewal
  useEffect(() => {
    if (news) screenReader.announce(news)
  }, [news])

  async function confirm() {
    // Asked of the store itself: a second press, or a renewal, may come before the sheet is drawn again.
    const { estimate: latest, loadingState, errors } = getState().exchangeStore
    if (!estimate || loadingState.execute) return
    if (!confirmed && (estimate !== latest || loadingState.estimate || errors.estimate)) return

    setConfirmed(estimate)
    onExecute()
    let failure: unknown
    const answer = await run(
      fetchExchangeExecute({
        operation_id: estimate.operation_id,
        from: inUpperCase(estimate.from),
        to_estimated: inUpperCase(estimate.to),
      }),
      { callbacks: { error: (error) => (failure = error) } },
    )
    const failed = answer === null
    recheckBalances(dispatch, failure)
    if (failed && !isRefusal(failure)) return onUnanswered()

    // On its way down the sheet takes no more presses.
    setDecided(true)
    if (failed) return onError()
    showNotification('success', t('exchange-screen.confirmation.success'))
    onComplete()
    void requestStoreReview()
  }

  if (!estimate) {
    return (
      <BottomSheetInner title={t('exchange-screen.confirmation.title')}>
        <View style={styles.waiting}>
          <Preloader />
        </View>
      </BottomSheetInner>
    )
  }

  const executing = loading.execute || decided
  const status = news ? (
    <UiText center color={loading.estimate ? 'textGray' : 'textError'}>
      {news}
    </UiText>
  ) : (
    <NextUpdate center />
  )

  return (
    <BottomSheetInner title={t('exchange-screen.confirmation.title')}>
      <BottomSheetBlurScrollView>
        <EstimateLines estimate={estimate} />
        <ListSeparatorComponent color="inputsBorder" />
        <View style={styles.status}>{!executing && !confirmed && status}</View>
        <UiNotification type="info-alt" message={t('exchange-screen.confirmation.info')} />
      </BottomSheetBlurScrollView>
      <View style={styles.buttons}>
        <EqualShares gap={14}>
          <UiButton type="secondary" disabled={executing} onPress={onCancel}>
            exchange-screen.confirmation.cancel
          </UiButton>
          <UiButton disabled={news !== undefined} loading={executing} onPress={confirm}>
            exchange-screen.confirmation.confirm
          </UiButton>
        </EqualShares>
      </View>
    </BottomSheetInner>
  )
}

function EstimateLines({ estimate: { from, to, fee, average_price } }: { estimate: ExchangeEstimate }) {
  return (
    <AmpBlockView style={styles.lines}>
      <DetailLines color="inputsBorder">
        <DetailLine label="exchange-screen.confirmation.pay">
          {formatAmount(from.amount, from.asset, toTheLastDigit)}
        </DetailLine>
        <DetailLine label="exchange-screen.confirmation.price">
          {`1 ${getAssetTicker(from.asset)} = ${formatPrice(average_price.amount, to.asset)}`}
        </DetailLine>
        <DetailLine label="exchange-screen.confirmation.fee">
          {formatAmount(fee.amount, fee.asset)}
        </DetailLine>
        <DetailLine label="exchange-screen.confirmation.receive">
          {formatAmount(to.amount, to.asset)}
        </DetailLine>
      </DetailLines>
    </AmpBlockView>
  )
}

const styles = StyleSheet.create({
  waiting: { height: 151, justifyContent: 'center' },
  lines: { paddingTop: 8, paddingBottom: 12 },
  status: { minHeight: 56, justifyContent: 'center', paddingVertical: 8 },
  buttons: { paddingTop: 24 },
})
