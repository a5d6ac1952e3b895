/*
 * Lets the user pick the display currency from a fixed list. The page asks for the balances once
 * on opening and shows a spinner until they are ready; only then does the list mount and read the
 * chosen currency from the store. A tap runs the change action, and the row that matches the
 * stored code carries the mark.
 */
import { useEffect, useEffectEvent, Fragment } from 'react'
import { View, StyleSheet } from 'react-native'

import { useAppSelector } from '@/core/state'
import { Preloader } from '@/ui/controls/Preloader'
import { useActionRunner } from '@/ui/feedback/useActionRunner'
import { Page } from '@/ui/layout/Page'
import { UiRow } from '@/ui/layout/UiRow'
import { ListSeparatorComponent } from '@/ui/lists/ListSeparatorComponent'
import { UiText } from '@/ui/text/UiText'
import { flexShrink1 } from '@/ui/theme/tokens'
import { useWalletBalances } from '@/wallet/data/balances/useWalletBalances'

import { ChoiceRow } from './ChoiceRow'
import { changeDefaultCurrency } from '../data/preferenceActions'
import { usePendingChoice } from '../parts/usePendingChoice'

/**
 * Lower-case codes, used as they are for the change action, the test ids and the translation keys;
 * the order here is the order on screen.
 */
const currencies = ['usd', 'eur', 'gbp', 'btc', 'eth'] as const

export function DisplayCurrencyScreen() {
  const balances = useWalletBalances(true)
  // The balances name the display currency, which another device may have changed.
  const refresh = useEffectEvent(() => void balances.fetch({ fetchWalletAssets: false }))
  // The empty dependency list makes this run on mount only, while the effect event still sees the
  // latest balances object.
  useEffect(() => refresh(), [])

  return (
    <Page testID="settings-display-currency-screen">
      {balances.isReady ? (
        <CurrencyList />
      ) : (
        <UiRow column offsetTop={80} offsetBottom={80}>
          <Preloader size={34} />
        </UiRow>
      )}
    </Page>
  )
}

function CurrencyList() {
  const run = useActionRunner()
  // The rows compare lower-case codes: a stored 'USD' becomes 'usd' and marks the first row.
  // Without this an upper-case value would match no row.
  const current = useAppSelector((state) => state.applicationStore.defaultCurrency.toLowerCase())
  // While one code is pending every row is disabled, so no second choice can be tapped meanwhile.
  const { pending, choose } = usePendingChoice((code: string) => run(changeDefaultCurrency(code)))

  return (
    <View role="radiogroup">
      {currencies.map((code, index) => (
        <Fragment key={code}>
          {index > 0 && (
            <View style={styles.band}>
              <ListSeparatorComponent color="background" />
            </View>
          )}
          <ChoiceRow
            chosen={code === current}
            pending={code === pending}
            disabled={pending !== undefined}
            markSize={24}
            minHeight={56}
            onPress={() => choose(code)}
            testID={`display-currency-${code}`}
          >
            <UiText font="medium" uppercase>
              {code}
            </UiText>
            <UiText tx={`currencies.${code}`} color="textGray" style={flexShrink1} />
          </ChoiceRow>
        </Fragment>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({ band: { height: 16, justifyContent: 'center' } })
