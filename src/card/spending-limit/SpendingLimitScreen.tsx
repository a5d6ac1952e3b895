/*
 * Edits the daily spending limit of the selected card in whole units. A form made for one card
 * fetches the current limit, the stored value feeds the field, and `newLimit` turns the typed text
 * into the amount to send or into nothing, which disables the button. After a successful save the
 * user gets a notification and is taken back.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { useMaintenanceEnd } from '@/core/api/useMaintenanceEnd'
import { toDecimal } from '@/core/decimal'
import { useWhenInFront } from '@/core/hooks/useWhenInFront'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { useLocale } from '@/i18n/useLocale'
import { navigateToBack } from '@/shell/navigation'
import { UiButton } from '@/ui/controls/UiButton'
import { useFollowing } from '@/ui/controls/useFollowing'
import { DetailLine } from '@/ui/display/DetailLine'
import { UiSkeleton } from '@/ui/display/UiSkeleton'
import { useActionRunner } from '@/ui/feedback/useActionRunner'
import { useNotifications } from '@/ui/feedback/useNotifications'
import { formatAmount } from '@/ui/format/formatAmount'
import { DecimalInput } from '@/ui/inputs/DecimalInput'
import { Page } from '@/ui/layout/Page'
import { UiText } from '@/ui/text/UiText'

import { limitText, MAX_DAILY_LIMIT, newLimit } from './dailyLimit'
import { fetchSpendLimit, updateSpendLimit } from '../data/cardActions'
import { selectAreCardsLoading } from '../data/cardSelectors'
import { useSelectedCardId } from '../data/useSelectedCardId'

export function SpendingLimitScreen() {
  const cardId = useSelectedCardId()
  // The key remounts the form for another card, so neither typed text nor `answered` carries over
  // from the previous one.
  return <LimitForm key={cardId} cardId={cardId} />
}

function LimitForm({ cardId }: { cardId: string | null }) {
  const { t } = useLocale()
  const dispatch = useAppDispatch()
  const run = useActionRunner()
  const { showNotification } = useNotifications()
  const whenInFront = useWhenInFront()
  // The first entry of the card's limits is the one edited; it is undefined until loaded and for a
  // card without limits.
  const limit = useAppSelector((state) => (cardId ? state.cardStore.spendLimits[cardId]?.[0] : undefined))
  const saving = useAppSelector((state) => state.cardStore.loadingState.updateSpendLimit)
  const [answered, setAnswered] = useState(false)
  // With a card the skeleton waits for this form's own fetch, even if the store still holds a
  // limit from before. Without one it follows the loading of the cards.
  const loading = useAppSelector((state) => (cardId ? !answered : selectAreCardsLoading(state)))

  const asset = limit?.amount.asset ?? 'USD'
  const initialText = limitText(limit)
  const [text, setText] = useFollowing(initialText, initialText !== '')
  // Nothing can be saved before the fetch has answered, as the text would be compared with a limit
  // that may be outdated. With a limit of 250, `300` gives `300`, while an untouched `250` gives
  // undefined.
  const amount = answered ? newLimit(text, initialText) : undefined

  useEffect(() => {
    if (cardId) void dispatch(fetchSpendLimit({ card_id: cardId })).then(() => setAnswered(true))
  }, [dispatch, cardId])
  // A limit already in the store is not requested again here.
  useMaintenanceEnd(() => cardId && !limit && dispatch(fetchSpendLimit({ card_id: cardId })))

  async function save() {
    // Also narrows both values for the request, whose types allow no null id or missing amount.
    if (!cardId || !amount) return
    const saved = await run(
      updateSpendLimit({ card_id: cardId, limits: [{ amount: { asset, amount }, frequency: 'DAILY' }] }),
    )
    // The form stays open with the typed text, ready for another try.
    if (!saved) return
    showNotification('success', t('card.settings.spending-limit.success'))
    // The user may have moved to another screen while the request ran, and going back at once
    // could close that one instead.
    whenInFront(navigateToBack)
  }

  // An amount above the maximum is marked in the field and disables the button: `1000001` does
  // both, `0` just the latter.
  return (
    <Page
      action={
        <UiButton fullWidth disabled={!amount} loading={saving} onPress={save}>
          card.settings.spending-limit.save
        </UiButton>
      }
    >
      <UiText tx="card.settings.spending-limit.description" size={16} color="textGray" center />
      <View style={styles.field}>
        <UiSkeleton loading={loading} height={56} borderRadius={8}>
          <DecimalInput
            label={t('card.settings.spending-limit.input-label')}
            currencyCode={asset}
            decimalDigits={0}
            max={MAX_DAILY_LIMIT}
            error={toDecimal(text).greaterThan(MAX_DAILY_LIMIT)}
            disabled={saving}
            inputProps={{ value: text, autoFocus: true, keyboardType: 'number-pad' }}
            onChangeText={setText}
          />
        </UiSkeleton>
        <DetailLine label="card.settings.spending-limit.max-daily-limit">
          {formatAmount(MAX_DAILY_LIMIT, asset)}
        </DetailLine>
      </View>
    </Page>
  )
}

const styles = StyleSheet.create({ field: { gap: 12 } })
