import { StyleSheet, View } from 'react-native'

import { balanceIsZero } from '@/core/decimal'
import { UiText } from '@/ui/text/UiText'
import { flex1 } from '@/ui/theme/tokens'
import { useTheme } from '@/ui/theme/useTheme'

import { BorrowAprInfo } from './BorrowAprInfo'
import { LtvProgress } from './LtvProgress'
import type { Percent, ThresholdProps } from './ltvZones'
import type { AprTier } from '../../data/creditLineRecords'

interface AprSectionProps extends ThresholdProps {
  apr: Percent
  ltv: Percent
  background?: 'white' | 'gray'
  aprTiers?: readonly AprTier[]
}

/** A gauge, and the rate that goes with what it shows. */
export function AprSection({ apr, ltv, background = 'white', aprTiers, ...thresholds }: AprSectionProps) {
  const { colors } = useTheme()
  const white = background === 'white'
  const isEmpty = balanceIsZero(apr) || balanceIsZero(ltv)

  return (
    <View style={[styles.section, { backgroundColor: white ? colors.background : colors.card }]}>
      <LtvProgress percent={ltv} nested background={white ? 'gray' : 'white'} {...thresholds} />
      <View style={styles.rate}>
        <UiText tx="borrow.use-credit-line.apr" style={flex1} />
        <UiText font="medium" color={isEmpty ? 'textGray' : 'text'}>{`${isEmpty ? 0 : apr}%`}</UiText>
        <BorrowAprInfo iconColor="textGray" aprTiers={aprTiers} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  section: { padding: 4, borderRadius: 8 },
  rate: { flexDirection: 'row', alignItems: 'center', gap: 4, padding: 12, paddingBottom: 8 },
})
