import { useState } from 'react'

import { ChartIntervalSelector, type ChartInterval } from '@/ui/chart/ChartIntervalSelector'
import { LineChart } from '@/ui/chart/LineChart'
import { formatAmount } from '@/ui/format/formatAmount'
import { UiText } from '@/ui/text/UiText'

import { Section } from '../Section'

const days = { '1D': 1, '1W': 7, '1M': 30, '1Y': 365, '2Y': 730 }
const now = Date.UTC(2026, 8, 5, 14, 30)

function prices(interval: ChartInterval) {
  return Array.from({ length: 30 }, (_, index) => ({
    date: new Date(now - (29 - index) * (days[interval] / 29) * 86_400_000).toISOString(),
    value: 50_000 + index * 300 + 3000 * Math.sin(index / 1.3),
  }))
}

export function Charts() {
  const [interval, setInterval] = useState<ChartInterval>('1M')
  const dataset = prices(interval)

  return (
    <Section title="Chart">
      <LineChart
        dataset={dataset}
        formatValue={(value) => formatAmount(value, 'eur')}
        infoTooltip={{ title: 'Disclaimer', children: <UiText>For information only.</UiText> }}
      />
      <ChartIntervalSelector value={interval} onChange={setInterval} />
      <LineChart dataset={dataset} changeValue="-0.01" withoutDateLine loading />
      <LineChart dataset={[]} loading withoutDateLine />
    </Section>
  )
}
