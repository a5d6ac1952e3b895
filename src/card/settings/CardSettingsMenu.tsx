/*
 * Lists what can be done with the selected card. An entry either closes the sheet and navigates to
 * a screen, or opens a confirmation for a freeze, unfreeze or termination; two small factories
 * build these handlers. What is offered follows the store: the status decides between freeze and
 * unfreeze, and selectors decide on reissue, a new card and the wallet button. The menu belongs to
 * the card selected when it opened and closes itself when that selection changes.
 */
import { type Ref, useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View, type ViewInstance } from 'react-native'

import { useAppSelector } from '@/core/state'
import type { MessageKey } from '@/i18n/i18n'
import {
  navigateToCardChangeFundingSource,
  navigateToCardCreate,
  navigateToCardReissue,
  navigateToCardSetPin,
  navigateToCardSpendingLimit,
} from '@/shell/navigation'
import { UiButton } from '@/ui/controls/UiButton'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { Icon } from '@/ui/icons/Icon'
import type { IconName } from '@/ui/icons/icons'
import { BottomSheetBlurScrollView } from '@/ui/sheets/BottomSheetBlurScrollView'
import { BottomSheetInner } from '@/ui/sheets/BottomSheetInner'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'
import { useReadFirst } from '@/ui/sheets/useReadFirst'
import { UiText } from '@/ui/text/UiText'
import { flex1 } from '@/ui/theme/tokens'

import { CardChangeConfirmation, type CardChange } from './CardChangeConfirmation'
import {
  selectCanCreateNewCard,
  selectCanReissueSelectedCard,
  selectIsCardInGoogleWallet,
  selectSelectedCardId,
  selectSelectedCardStatus,
} from '../data/cardSelectors'
import { CardGoogleWalletButton } from '../wallet-guide/CardGoogleWalletButton'

/** All entries act on the selected card. */
export function CardSettingsMenu() {
  const { showBottomSheet, hideBottomSheet } = useBottomSheet()
  const cardId = useAppSelector(selectSelectedCardId)
  // Any other status, a missing one included, leaves the entry at freezing.
  const frozen = useAppSelector(selectSelectedCardStatus) === 'FROZEN'
  const canReissue = useAppSelector(selectCanReissueSelectedCard)
  const canCreate = useAppSelector(selectCanCreateNewCard)
  const inWallet = useAppSelector(selectIsCardInGoogleWallet)

  // Neither the menu nor its questions name the card: after a late termination they would be about the next one.
  const [openedFor] = useState(cardId)
  const first = useReadFirst()
  // As an effect event this calls the latest `hideBottomSheet` without being a dependency, so a
  // new function identity does not rerun the effect below.
  const close = useEffectEvent(hideBottomSheet)
  useEffect(() => {
    // On the first run both ids are equal and nothing closes. If card `a` then gives way to `b`,
    // the ids differ and the menu goes; an id that arrives after opening with none counts as a
    // change too.
    if (cardId !== openedFor) close()
  }, [cardId, openedFor])

  // Returns a handler instead of acting at once. The sheet is hidden first so that it does not
  // stay over the screen navigated to.
  const leadsTo = (navigate: () => void) => () => {
    hideBottomSheet()
    navigate()
  }
  // The id is fixed when the handler is built, so the question keeps its card even if the
  // selection moves on while it is open. Without a card nothing opens.
  const asks = (change: CardChange) => () => {
    if (!cardId) return
    showBottomSheet('component', { component: <CardChangeConfirmation change={change} cardId={cardId} /> })
  }

  // The funding source entry needs an id for its route and so gets no handler without one. The
  // button block is left out when both of its buttons are absent, since its top padding of 16
  // would otherwise remain as a gap.
  return (
    <BottomSheetInner>
      <BottomSheetBlurScrollView>
        <Entry
          ref={first}
          icon="lock"
          label="card.settings.set-pin.title"
          onPress={leadsTo(navigateToCardSetPin)}
        />
        <Entry
          icon="chevrons-up"
          label="card.settings.spending-limit.title"
          onPress={leadsTo(navigateToCardSpendingLimit)}
        />
        {frozen ? (
          <Entry icon="sun" label="card.settings.unfreeze-card.title" onPress={asks('unfreeze')} />
        ) : (
          <Entry icon="snowflake" label="card.settings.freeze-card.title" onPress={asks('freeze')} />
        )}
        <Entry icon="ban" label="card.settings.terminate-card.title" onPress={asks('terminate')} />
        {canReissue && (
          <Entry
            icon="refresh-cw"
            label="card.settings.reissue-card.title"
            onPress={leadsTo(navigateToCardReissue)}
          />
        )}
        <Entry
          icon="credit-card"
          label="card.change-funding-source.title"
          onPress={cardId ? leadsTo(() => navigateToCardChangeFundingSource(cardId)) : undefined}
        />
        {(canCreate || inWallet) && (
          <View style={styles.buttons}>
            {canCreate && (
              <UiButton type="secondary" fullWidth onPress={leadsTo(navigateToCardCreate)}>
                card.settings.new-virtual-card
              </UiButton>
            )}
            {inWallet && <CardGoogleWalletButton />}
          </View>
        )}
      </BottomSheetBlurScrollView>
    </BottomSheetInner>
  )
}

interface EntryProps {
  ref?: Ref<ViewInstance>
  icon: IconName
  label: MessageKey
  onPress?: () => void
}

/**
 * `ref` arrives as an ordinary prop and is passed on to the touchable, which lets the menu reach
 * its first entry.
 */
function Entry({ ref, icon, label, onPress }: EntryProps) {
  return (
    <UiTouchable ref={ref} role="button" onPress={onPress} style={styles.entry}>
      <Icon name={icon} size={16} color="text" />
      <UiText tx={label} font="medium" style={flex1} />
    </UiTouchable>
  )
}

const styles = StyleSheet.create({
  entry: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 52, paddingHorizontal: 4 },
  buttons: { gap: 12, paddingTop: 16 },
})
