import { useEffect, useState } from 'react'
import { ScrollView } from 'react-native'

import { useAppDispatch } from '@/core/state'
import { logout } from '@/session/authActions'
import { useTabBarBottomInset } from '@/shell/tabs/tabBarMeasures'
import { UiButton } from '@/ui/controls/UiButton'
import { useHeaderOffset } from '@/ui/layout/screenOffsets'
import { UiText } from '@/ui/text/UiText'

import { WalletsAPI, type WalletSummaryAnswer } from './WalletsAPI'

export function WalletScreen() {
  const dispatch = useAppDispatch()
  const top = useHeaderOffset()
  const bottom = useTabBarBottomInset()
  const [summary, setSummary] = useState<WalletSummaryAnswer['result']>()

  useEffect(() => {
    const load = async () => {
      const api = await WalletsAPI.open(dispatch)
      setSummary((await api.fetchWalletSummary({ period: '24H' })).result)
    }
    void load().catch(() => {})
  }, [dispatch])

  return (
    <ScrollView
      contentContainerStyle={{ paddingTop: top + 16, paddingBottom: bottom, paddingHorizontal: 16, gap: 12 }}
    >
      <UiText size={32} font="medium" testID="wallet-total">
        {summary?.total && `${summary.total.amount_eq} ${summary.total.eq_asset}`}
      </UiText>
      {summary?.by_asset?.map(({ asset, amount }) => (
        <UiText key={asset}>
          {amount} {asset}
        </UiText>
      ))}
      <UiButton type="secondary" onPress={() => dispatch(logout())} testID="log-out">
        settings-screen.logout.button
      </UiButton>
    </ScrollView>
  )
}
