import { View } from 'react-native'

import { Preloader } from '@/ui/controls/Preloader'
import { BalanceAmountText } from '@/ui/display/BalanceAmountText'
import { CurrencyIcon } from '@/ui/display/CurrencyIcon'
import { CurrencyItem } from '@/ui/display/CurrencyItem'
import { LabelMoreLess } from '@/ui/display/LabelMoreLess'
import { PageDots } from '@/ui/display/PageDots'
import { Status } from '@/ui/display/Status'
import { ToggleBalanceVisibility } from '@/ui/display/ToggleBalanceVisibility'
import { UiAvatarGroup } from '@/ui/display/UiAvatarGroup'
import { UiLabel } from '@/ui/display/UiLabel'
import { UiNumber } from '@/ui/display/UiNumber'
import { UiQRCode } from '@/ui/display/UiQRCode'
import { UiSkeleton } from '@/ui/display/UiSkeleton'
import { UiStatus } from '@/ui/display/UiStatus'
import { formatAmount } from '@/ui/format/formatAmount'
import { GenericFlatList } from '@/ui/lists/GenericFlatList'
import { ListSeparatorComponent } from '@/ui/lists/ListSeparatorComponent'
import { UiSectionMenu } from '@/ui/lists/UiSectionMenu'
import { borderRadiusItems } from '@/ui/theme/tokens'
import { useTheme } from '@/ui/theme/useTheme'

import { Samples, Section } from '../Section'

const assets = [
  { code: 'btc', ticker: 'BTC', name: 'Bitcoin', logo: '' },
  { code: 'eth', ticker: 'ETH', name: 'Ethereum', logo: '' },
]

export function Values() {
  const { colors } = useTheme()

  return (
    <>
      <Section title="Status">
        <Samples>
          <UiStatus status="Completed" type="success" />
          <UiStatus status="Pending" type="warning" />
          <UiStatus status="Failed" type="error" />
          <UiStatus status="Failed" type="error-light" />
          <UiStatus status="Closed" />
          <Status type="completed" />
          <Status type="liquidating" />
          <UiLabel color="black">Label</UiLabel>
        </Samples>
        <Samples>
          <LabelMoreLess value="1.04" label={(value) => `${value}%`} minWidth={55} />
          <LabelMoreLess value="-3" label="3%" minWidth={55} />
          <LabelMoreLess value="5" label="5%" asText />
          <LabelMoreLess value="-1" label="1%" asText />
          <UiNumber value={1} />
          <UiNumber value={2} />
        </Samples>
      </Section>

      <Section title="Rows">
        <View style={[borderRadiusItems.styles, { backgroundColor: colors.itemColor }]}>
          {assets.map((asset, index) => (
            <View key={asset.code}>
              {index > 0 && <ListSeparatorComponent inset={12} color="inputsBorder" />}
              <CurrencyItem
                data={asset}
                onPress={() => {}}
                leftTopComponent={
                  <BalanceAmountText font="medium">{formatAmount('0.25', asset.code)}</BalanceAmountText>
                }
                leftBottomComponent={
                  <BalanceAmountText size={12} color="textGray">
                    {formatAmount('15000', 'eur', { approxy: true })}
                  </BalanceAmountText>
                }
              />
            </View>
          ))}
        </View>
        <UiSectionMenu
          sections={[
            {
              title: 'Security',
              items: [
                { title: 'Theme', onPress: () => {}, showArrow: true },
                {
                  title: 'Two-Factor Authentication',
                  value: { label: 'Active', type: 'success' },
                  onPress: () => {},
                  showArrow: true,
                },
              ],
            },
          ]}
        />
        <GenericFlatList
          scrollEnabled={false}
          data={[
            { title: 'Amount', value: formatAmount('0.125', 'btc') },
            { title: 'Withdrawal Fee', value: formatAmount('0.0005', 'btc') },
            { title: 'Recipient Gets', value: formatAmount('0.1245', 'btc') },
          ]}
        />
      </Section>

      <Section title="Pictures, loading">
        <Samples>
          {['btc', 'eth', 'usdt', 'ada', 'eur', 'new'].map((code) => (
            <CurrencyIcon key={code} name={code} />
          ))}
          <UiAvatarGroup
            items={['btc', 'eth', 'sol', 'dot', 'trx'].map((asset) => ({ asset }))}
            maxItems={3}
          />
          <ToggleBalanceVisibility />
        </Samples>
        <Samples>
          <Preloader />
          <UiSkeleton loading width={46} height={16} borderRadius={16} />
          <UiSkeleton loading width={100} height={14} borderRadius={16} />
          <PageDots count={3} active={0} />
        </Samples>
        <UiQRCode value="bc1q4ee4411bd36a479bb8d2b1a51614896e61f12f" />
      </Section>
    </>
  )
}
