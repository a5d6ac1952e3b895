import { StyleSheet, useWindowDimensions, View } from 'react-native'

import { usePollWhileFocused } from '@/core/hooks/usePollWhileFocused'
import { useLocale } from '@/i18n/useLocale'
import { UiButton } from '@/ui/controls/UiButton'
import { useActionRunner } from '@/ui/feedback/useActionRunner'
import { Icon } from '@/ui/icons/Icon'
import { fetchBalances } from '@/wallet/data/finance/financeActions'

import { ExchangeButton } from './ExchangeButton'
import { ExchangeFrame } from './ExchangeFrame'
import { QuoteProblem } from './QuoteProblem'
import { QuoteTerms } from './QuoteTerms'
import { SideField, SideHeader } from './sides'
import { useQuoteCycle } from './useQuoteCycle'
import type { Pair } from '../quote/quoteForm'

/** On a lower screen the keyboard would cover the second amount, if the two had a line for the swap between them. */
const ROOMY = 700

/** `from` and `to`: the codes that the route asks for. */
export function ExchangeForm(route: Partial<Pair>) {
  const { t } = useLocale()
  const run = useActionRunner()
  const { cycle, pair, assets, quotable } = useQuoteCycle(route)
  const roomy = useWindowDimensions().height >= ROOMY

  usePollWhileFocused(() => run(fetchBalances()))

  const swap = (
    <UiButton
      type="secondary"
      size="small"
      circle
      haptic
      aria-label={`${t('exchange-screen.form.pay')} ⇄ ${t('exchange-screen.form.receive')}`}
      onPress={cycle.swap}
      testID="exchange-button-switch"
    >
      <View style={styles.upright}>
        <Icon name="exchange" size={16} color="text" />
      </View>
    </UiButton>
  )

  return (
    <ExchangeFrame
      button={
        <>
          <QuoteProblem cycle={cycle} />
          <ExchangeButton cycle={cycle} />
        </>
      }
    >
      <SideHeader
        side="from"
        asset={assets.from}
        onPressBalance={(balance) => cycle.enter('from', balance)}
      />
      <SideField side="from" cycle={cycle} code={pair.from} otherAsset={assets.to} />
      {roomy && <View style={styles.swap}>{swap}</View>}
      <SideHeader side="to" asset={assets.to}>
        {!roomy && swap}
      </SideHeader>
      <SideField side="to" cycle={cycle} code={pair.to} otherAsset={assets.from} />
      {quotable && <QuoteTerms cycle={cycle} />}
    </ExchangeFrame>
  )
}

const styles = StyleSheet.create({
  swap: { alignItems: 'center', paddingTop: 8, paddingBottom: 4 },
  upright: { transform: [{ rotate: '90deg' }] },
})
