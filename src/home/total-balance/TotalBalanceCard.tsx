/*
 * Draws the total with its three actions, and below it a row for each part of the balance that
 * applies. The amounts come in as decimal texts and are formatted on the way to the screen; the
 * total is shown as given, not summed from the rows. `Total` fits its text into what the page
 * sides and the buttons leave of the line, so the constants, `Actions` and the styles have to
 * change together.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native'

import { toDecimal } from '@/core/decimal'
import { useAppSelector } from '@/core/state'
import { useLocale } from '@/i18n/useLocale'
import { useFeatureFlags } from '@/session/useFeatureFlags'
import {
  navigateToCreditLine,
  navigateToEarnFixed,
  navigateToExchange,
  navigateToWallet,
  navigateToWalletCurrencies,
} from '@/shell/navigation'
import { UiButton } from '@/ui/controls/UiButton'
import { BalanceAmountText } from '@/ui/display/BalanceAmountText'
import { ToggleBalanceVisibility } from '@/ui/display/ToggleBalanceVisibility'
import { formatAmount } from '@/ui/format/formatAmount'
import { Icon } from '@/ui/icons/Icon'
import { ListSeparatorComponent } from '@/ui/lists/ListSeparatorComponent'
import { totalTextSize } from '@/ui/text/totalTextSize'
import { UiText } from '@/ui/text/UiText'
import { flexShrink1, tabularFigures } from '@/ui/theme/tokens'
import { useTheme } from '@/ui/theme/useTheme'

import type { HomeTotalBalances } from './homeTotalBalances'
import { TotalBalanceRow } from './TotalBalanceRow'

export function TotalBalanceCard({ balances }: { balances: HomeTotalBalances }) {
  const { colors } = useTheme()
  const { featureEarn } = useFeatureFlags()
  const { currency, total, wallet, savings, collateral } = balances
  // One element serves both places. Each optional row brings the line above itself, so no line is
  // left hanging when the savings, the collateral or both are absent.
  const line = <ListSeparatorComponent color="inputsBorder" inset={12} />

  return (
    <View>
      <View style={styles.head}>
        <View style={styles.title}>
          <UiText
            tx="home-screen.total-balance.title"
            size={12}
            color="textGray"
            uppercase
            style={flexShrink1}
          />
          <ToggleBalanceVisibility />
        </View>
        <View style={styles.total}>
          <Total text={formatAmount(total, currency)} />
          <Actions />
        </View>
      </View>
      <View style={[styles.rows, { backgroundColor: colors.itemColor }]}>
        <TotalBalanceRow
          labelTx="home-screen.total-balance.wallet"
          icon="wallet"
          amount={wallet}
          currency={currency}
          onPress={() => navigateToWallet()}
        />
        {featureEarn && (
          <>
            {line}
            <TotalBalanceRow
              labelTx="home-screen.total-balance.savings"
              icon="earn"
              amount={savings}
              currency={currency}
              onPress={() => navigateToEarnFixed()}
            />
          </>
        )}
        {toDecimal(collateral).greaterThan(0) && (
          <>
            {line}
            <TotalBalanceRow
              labelTx="home-screen.total-balance.collateral"
              icon="borrow"
              amount={collateral}
              currency={currency}
              onPress={() => navigateToCreditLine()}
            />
          </>
        )}
      </View>
    </View>
  )
}

/**
 * Used both to draw the buttons and to count their room in `TAKEN`, which comes to 2 * 16 + 3 *
 * (40 + 8) = 176.
 */
const BUTTON = 40
/**
 * Counted three times in `TAKEN`: once between the total and the buttons, and twice between the
 * buttons themselves.
 */
const GAP = 8
/** What the sides of the page and the three buttons take of the total's line. */
const TAKEN = 2 * 16 + 3 * (BUTTON + GAP)
/** The stars of a hidden total are about as wide as this, whatever they hide. */
const AS_WIDE_AS_STARS = '0000000000'

/**
 * Picks the text size by the room on the line. While balances are hidden it measures ten zeros in
 * place of the amount, so the size doesn't depend on the digits that are hidden.
 */
function Total({ text }: { text: string }) {
  // The hook draws the total again when the window or the system's font scale changes, so the size
  // follows a rotation. A window 390 wide leaves 390 - 176 = 214 for the text.
  const { width, fontScale } = useWindowDimensions()
  const hidden = useAppSelector((state) => state.applicationStore.hiddenBalances)
  const size = totalTextSize(hidden ? AS_WIDE_AS_STARS : text, width - TAKEN, fontScale)
  return (
    <BalanceAmountText size={size} font="medium" style={tabularFigures} testID="home-total">
      {text}
    </BalanceAmountText>
  )
}

/**
 * What the three buttons have in common. The circle has to keep the size that `TAKEN` counts, or
 * the total would be measured for the wrong room.
 */
const round = { circle: true, customCircleSize: BUTTON, haptic: true }

/**
 * The buttons show icons alone, so the `aria-label` is all that a screen reader has to name them
 * by. Deposit and withdrawal open the same list of currencies and differ in the `type` they pass.
 * A fourth button would also need the 3 in `TAKEN` to become 4.
 */
function Actions() {
  const { t } = useLocale()
  return (
    <View style={styles.actions}>
      <UiButton
        {...round}
        aria-label={t('wallet-screen.buttons.deposit')}
        onPress={() => navigateToWalletCurrencies({ type: 'deposit' })}
      >
        <Icon name="arrow-down-left" size={20} color="lightText" />
      </UiButton>
      <UiButton
        {...round}
        type="secondary"
        aria-label={t('wallet-screen.buttons.exchange')}
        onPress={() => navigateToExchange()}
      >
        <Icon name="exchange" size={20} color="text" />
      </UiButton>
      <UiButton
        {...round}
        type="secondary"
        aria-label={t('withdrawal-screen.buttons.withdraw')}
        onPress={() => navigateToWalletCurrencies({ type: 'withdrawal' })}
      >
        <Icon name="arrow-up-right" size={20} color="text" />
      </UiButton>
    </View>
  )
}

/**
 * Built once when the module loads, so a colour of the theme can't stand here: the background of
 * the rows is added while drawing.
 */
const styles = StyleSheet.create({
  head: { gap: 8, paddingTop: 16, paddingBottom: 24, paddingHorizontal: 8 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 18 },
  // A total that is too wide even at its smallest sends the buttons to the next line.
  total: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: GAP,
  },
  actions: { flexDirection: 'row', gap: GAP },
  rows: { borderRadius: 16 },
})
