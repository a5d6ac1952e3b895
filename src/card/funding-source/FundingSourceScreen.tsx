/*
 * Lets the user change the wallet that funds a card. The card id comes from the route; the card's
 * details are loaded first, and the form appears once they are there. Saving sends the new asset,
 * reads the details again and then returns to the card. Without an id, or if loading fails, an
 * error stands in place of the form.
 */
import { useLocalSearchParams } from 'expo-router'
import { useState } from 'react'

import { useWhenInFront } from '@/core/hooks/useWhenInFront'
import { routeText } from '@/core/links/routeText'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { useLocale } from '@/i18n/useLocale'
import { navigateToCard } from '@/shell/navigation'
import { Loading } from '@/ui/controls/Loading'
import { UiButton, type UiButtonProps } from '@/ui/controls/UiButton'
import { UiNotification } from '@/ui/feedback/UiNotification'
import { useActionRunner } from '@/ui/feedback/useActionRunner'
import { Page } from '@/ui/layout/Page'
import { UiText } from '@/ui/text/UiText'

import { fetchCardDetails, updateWallet } from '../data/cardActions'
import { FundingSourceList } from '../parts/FundingSourceList'
import { useLoaded } from '../parts/useLoaded'

export function FundingSourceScreen() {
  const { t } = useLocale()
  const cardId = routeText(useLocalSearchParams().cardId)
  // The key remounts everything below when the route names another card, so a choice made for one
  // is not saved to the next.
  return cardId ? <CardFunding key={cardId} cardId={cardId} /> : <Failure message={t('errors.unknown')} />
}

function CardFunding({ cardId }: { cardId: string }) {
  const loaded = useLoaded(fetchCardDetails({ card_id: cardId }))

  if (loaded.view === 'loading') {
    return (
      <Page action={<SaveButton disabled />}>
        <Loading />
      </Page>
    )
  }
  return loaded.view === 'failed' ? <Failure message={loaded.message} /> : <FundingForm cardId={cardId} />
}

function FundingForm({ cardId }: { cardId: string }) {
  const { t } = useLocale()
  const dispatch = useAppDispatch()
  const run = useActionRunner()
  const whenInFront = useWhenInFront()
  // Lower case, to match the codes of the list. It stays undefined if the details have no balance,
  // and then nothing can be saved.
  const current = useAppSelector((state) => state.cardStore.cardDetails[cardId]?.balance?.asset.toLowerCase())
  const [choice, setChoice] = useState<string>()
  const [saving, setSaving] = useState(false)
  // Set just when there is something to save: with usdt current, choosing usdc gives usdc, and
  // going back to usdt gives undefined, which disables the button.
  const change = current !== undefined && choice !== current ? choice : undefined

  async function save() {
    if (!change) return
    setSaving(true)
    // The request takes upper case, so usdc is sent as USDC.
    const request = updateWallet({ card_id: cardId, wallet_assets: [change.toUpperCase()] })
    // Null means that the update failed: the form then stays open with its choice, ready for
    // another try.
    if ((await run(request)) !== null) {
      // The change stands, whether or not the card can be read again.
      await dispatch(fetchCardDetails({ card_id: cardId }))
      whenInFront(() => navigateToCard({ dismiss: true }))
    }
    // Reached after success and failure alike. Until then a tap in the list is ignored, so the
    // choice shown remains the one being sent.
    setSaving(false)
  }

  return (
    <Page action={<SaveButton disabled={!change} loading={saving} onPress={save} />}>
      <UiText tx="card.change-funding-source.description" center />
      <FundingSourceList chosen={choice ?? current} onChoose={(code) => !saving && setChoice(code)} />
      <UiNotification type="info" message={t('card.create.info')} />
    </Page>
  )
}

function Failure({ message }: { message: string }) {
  return (
    <Page action={<SaveButton disabled />}>
      <UiNotification type="error" message={message} />
    </Page>
  )
}

function SaveButton(props: Pick<UiButtonProps, 'disabled' | 'loading' | 'onPress'>) {
  return (
    <UiButton {...props} fullWidth>
      card.change-funding-source.button
    </UiButton>
  )
}
