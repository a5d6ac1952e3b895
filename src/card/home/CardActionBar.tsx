/*
 * The row of buttons under the selected card. It reads the card's id, status and wallet state from
 * the store and opens the details or the settings in a bottom sheet. An expired card gets a single
 * button instead, which leads to the creation of a new one. Once the card is in Google Wallet, the
 * wallet button goes and the other two share the width.
 */
import { StyleSheet, View } from 'react-native'

import { useAppSelector } from '@/core/state'
import type { MessageKey } from '@/i18n/i18n'
import { useLocale } from '@/i18n/useLocale'
import { navigateToCardCreate } from '@/shell/navigation'
import { LabelGroup } from '@/ui/controls/LabelGroup'
import { UiButton } from '@/ui/controls/UiButton'
import { Icon } from '@/ui/icons/Icon'
import type { IconName } from '@/ui/icons/icons'
import { BottomSheetInner } from '@/ui/sheets/BottomSheetInner'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'
import { flex1 } from '@/ui/theme/tokens'

import {
  selectIsCardInGoogleWallet,
  selectIsSelectedCardExpired,
  selectSelectedCardId,
  selectSelectedCardStatus,
} from '../data/cardSelectors'
import { CardReveal } from '../reveal/CardReveal'
import { CardSettingsMenu } from '../settings/CardSettingsMenu'
import { CardGoogleWalletButton } from '../wallet-guide/CardGoogleWalletButton'

export function CardActionBar() {
  const { t } = useLocale()
  const { showBottomSheet } = useBottomSheet()
  const cardId = useAppSelector(selectSelectedCardId)
  const status = useAppSelector(selectSelectedCardStatus)
  const expired = useAppSelector(selectIsSelectedCardExpired)
  const inWallet = useAppSelector(selectIsCardInGoogleWallet)

  // The sheet is given the id as it was when the button was pressed, so its content stays with
  // that card.
  function showDetails() {
    if (!cardId) return
    showBottomSheet('component', {
      component: (
        <BottomSheetInner title={t('card.settings.card-details.title')}>
          <CardReveal cardId={cardId} />
        </BottomSheetInner>
      ),
    })
  }

  // The menu is passed no id, but without a selected card it is not opened.
  function showSettings() {
    if (cardId) showBottomSheet('component', { component: <CardSettingsMenu /> })
  }

  // Comes after the hooks, which have to run in the same order on every render.
  if (expired) {
    return (
      <UiButton fullWidth onPress={() => navigateToCardCreate()}>
        card.get-new-card
      </UiButton>
    )
  }
  // A frozen card can't show its details, yet its settings stay within reach. Being in the wallet
  // sets both the layout of the row and the width of its buttons.
  return (
    <LabelGroup>
      <View style={[styles.bar, inWallet && styles.twoButtons]}>
        {!inWallet && (
          <View style={flex1}>
            <CardGoogleWalletButton />
          </View>
        )}
        <Action
          wide={inWallet}
          icon="eye"
          label="card.view-details"
          disabled={status === 'FROZEN'}
          onPress={showDetails}
        />
        <Action
          wide={inWallet}
          icon="ellipsis"
          label="card.settings.button"
          disabled={status === 'DELETED'}
          onPress={showSettings}
        />
      </View>
    </LabelGroup>
  )
}

interface ActionProps {
  icon: IconName
  label: MessageKey
  /** Shows its label beside the icon. */
  wide: boolean
  disabled: boolean
  onPress: () => void
}

/**
 * What is not named here, the disabled flag and the press handler, goes to the button unchanged in
 * both forms.
 */
function Action({ icon, label, wide, ...button }: ActionProps) {
  const { t } = useLocale()
  const mark = <Icon name={icon} size={16} color="text" />

  // The narrow form shows just the icon, so the label is translated and passed on for screen
  // readers.
  if (!wide) return <UiButton {...button} type="secondary" icon={mark} aria-label={t(label)} />
  return (
    <View style={flex1}>
      <UiButton {...button} type="secondary" fullWidth leftIcon={mark} iconOffset={8}>
        {label}
      </UiButton>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  twoButtons: { gap: 8 },
})
