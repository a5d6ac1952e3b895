import { BalanceAmountText } from '@/ui/display/BalanceAmountText'
import { CurrencyIcon } from '@/ui/display/CurrencyIcon'
import { CurrencyItem } from '@/ui/display/CurrencyItem'
import { LabelMoreLess } from '@/ui/display/LabelMoreLess'
import { Status } from '@/ui/display/Status'
import { ToggleBalanceVisibility } from '@/ui/display/ToggleBalanceVisibility'
import { UiAvatarGroup } from '@/ui/display/UiAvatarGroup'
import { UiLabel } from '@/ui/display/UiLabel'
import { UiNumber } from '@/ui/display/UiNumber'
import { UiSkeleton } from '@/ui/display/UiSkeleton'
import { UiStatus } from '@/ui/display/UiStatus'
import { UiUnorderedListBullet } from '@/ui/display/UiUnorderedListBullet'

import { Samples, Section } from '../Section'

const bitcoin = { code: 'btc', logo: '', ticker: 'btc', name: 'Bitcoin' }
const coins = ['btc', 'eth', 'usdt', 'sol', 'ada', 'eur', 'gbp', 'dot']

export function Values() {
  return (
    <>
      <Section title="Status">
        <Samples>
          {['completed', 'pending', 'failed', 'closed'].map((code) => (
            <Status key={code} type={code} />
          ))}
          <UiStatus status="Failed" type="error-light" size="s" />
          <UiLabel color="black">New</UiLabel>
        </Samples>
        <Samples>
          <LabelMoreLess value="1.04" label="1.04%" />
          <LabelMoreLess value="-3" label="3%" minWidth={55} />
          <LabelMoreLess value="5" label="5%" size="m" />
          <LabelMoreLess asText value="5" label="5%" />
          <LabelMoreLess asText value="-1" label="1%" />
          <UiNumber value={1} />
          <UiNumber value={2} />
          <UiUnorderedListBullet />
        </Samples>
      </Section>
      <Section title="Assets and amounts">
        <Samples>
          <CurrencyIcon name="BTC" />
          <CurrencyIcon name="unknown" />
          <UiAvatarGroup items={coins.map((asset) => ({ asset }))} />
          <UiAvatarGroup size="s" items={coins.slice(0, 3).map((asset) => ({ asset }))} />
        </Samples>
        <Samples>
          <BalanceAmountText size={32} font="medium">
            €21,000.9
          </BalanceAmountText>
          <ToggleBalanceVisibility />
          <BalanceAmountText font="medium">0.25 BTC</BalanceAmountText>
        </Samples>
        <CurrencyItem
          data={bitcoin}
          leftTopComponent={<BalanceAmountText font="medium">0.25 BTC</BalanceAmountText>}
          leftBottomComponent={<LabelMoreLess asText value="2" label="2%" />}
          onPress={() => undefined}
        />
        <CurrencyItem
          disabled
          leftComponentOnCenter
          data={{ ...bitcoin, name: 'An asset with a name that does not fit into one line of the phone' }}
          leftTopComponent={<UiNumber value={3} />}
          onPress={() => undefined}
        />
      </Section>
      <Section title="Loading">
        <UiSkeleton loading width={46} height={16} borderRadius={16} />
        <UiSkeleton loading />
      </Section>
    </>
  )
}
