import { type ReactNode } from 'react'
import { StyleSheet } from 'react-native'

import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { UiLink } from '@/ui/controls/UiLink'
import { DetailLine, DetailLines } from '@/ui/display/DetailLine'
import { UiSkeleton } from '@/ui/display/UiSkeleton'
import { formatAmount } from '@/ui/format/formatAmount'
import { useTheme } from '@/ui/theme/useTheme'
import { type Asset } from '@/wallet/data/assets/asset'

interface WithdrawalFiguresProps {
  asset: Asset
  minimum: string | null | undefined
  /** None while it is not known, and so is what depends on it. */
  fee: string | undefined
  recipientGets: string | undefined
  onPressBalance: () => void
  /** Given while the fee has failed. */
  onRetryFee: (() => void) | undefined
  /** A line of the form's own, below the fee. */
  children?: ReactNode
}

export function WithdrawalFigures({
  asset,
  minimum,
  fee,
  recipientGets,
  onPressBalance,
  onRetryFee,
  children,
}: WithdrawalFiguresProps) {
  const { colors } = useTheme()
  const written = (amount: string | null | undefined) =>
    formatAmount(amount, asset.code, { fiatSymbolAsText: true })
  const awaited = (amount: string | undefined) =>
    amount === undefined && !onRetryFee ? (
      <UiSkeleton loading width={150} style={styles.skeleton} />
    ) : (
      written(amount)
    )

  return (
    <AmpBlockView style={[styles.plate, { backgroundColor: colors.itemColor }]} testID="withdrawal-figures">
      <DetailLines color="inputsBorder">
        <DetailLine label="withdrawal-screen.fields.available-balance">
          <UiLink size={14} font="medium" onPress={onPressBalance}>
            {written(asset.balance)}
          </UiLink>
        </DetailLine>
        <DetailLine label="withdrawal-screen.fields.min-withdrawal">{written(minimum)}</DetailLine>
        <DetailLine label="withdrawal-screen.fields.fee">
          {onRetryFee ? (
            <UiLink size={14} font="medium" onPress={onRetryFee}>
              connection-error.button
            </UiLink>
          ) : (
            awaited(fee)
          )}
        </DetailLine>
        {children}
        <DetailLine label="withdrawal-screen.fields.you-get">{awaited(recipientGets)}</DetailLine>
      </DetailLines>
    </AmpBlockView>
  )
}

const styles = StyleSheet.create({
  plate: { paddingVertical: 16, paddingHorizontal: 12, borderRadius: 16 },
  skeleton: { maxWidth: '42%' },
})
