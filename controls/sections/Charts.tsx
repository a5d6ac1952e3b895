/*
 * Shows the line chart with a rising course, a falling course and an empty loading state. The
 * interval selector sets the time span of the first two together.
 */
import { useState } from 'react'

import { ChartIntervalSelector, type ChartInterval } from '@/ui/chart/ChartIntervalSelector'
import { LineChart } from '@/ui/chart/LineChart'
import { formatAmount } from '@/ui/format/formatAmount'

import { Section } from '../Section'

const DAY = 24 * 60 * 60 * 1000
const days = { '1D': 1, '1W': 7, '1M': 30, '1Y': 365, '2Y': 730 }

/**
 * Makes 60 points ending on 5 September 2026, as months count from zero. For '1W', index 0 lies
 * seven days before the end and index 59 on it. The trend adds up to 59 * 40 = 2360, with its
 * sign, beneath two sine waves.
 */
function course(interval: ChartInterval, trend: number) {
  return Array.from({ length: 60 }, (_, index) => ({
    date: Date.UTC(2026, 8, 5) - ((59 - index) / 59) * days[interval] * DAY,
    value: 60000 + trend * index * 40 + Math.sin(index / 4) * 900 + Math.sin(index * 1.7) * 250,
  }))
}

export function Charts() {
  const [interval, setInterval] = useState<ChartInterval>('1W')
  const formatValue = (value: string | number) => formatAmount(value, 'eur')

  return (
    <Section title="Chart">
      <LineChart
        dataset={course(interval, 1)}
        changeValue={1}
        formatValue={formatValue}
        infoTooltip={{ title: 'Prices', children: 'Where the prices come from.' }}
      />
      <ChartIntervalSelector value={interval} onChange={setInterval} />
      <LineChart dataset={course(interval, -1)} changeValue={-1} formatValue={formatValue} withoutDateLine />
      <LineChart dataset={[]} loading />
    </Section>
  )
}
