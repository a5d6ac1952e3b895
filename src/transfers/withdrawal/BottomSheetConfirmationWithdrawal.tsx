import { StyleSheet, View } from 'react-native'

import { useAppSelector } from '@/core/state'
import { getAssetTicker } from '@/core/text/assetTicker'
import { breakAnywhere } from '@/core/text/text'
import { type MessageKey } from '@/i18n/i18n'
import { useLocale } from '@/i18n/useLocale'
import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { UiButton } from '@/ui/controls/UiButton'
import { CopyButton } from '@/ui/display/CopyButton'
import { CurrencyIcon } from '@/ui/display/CurrencyIcon'
import { DetailLine, DetailLines } from '@/ui/display/DetailLine'
import { EqualShares } from '@/ui/layout/EqualShares'
import { BottomSheetBlurScrollView } from '@/ui/sheets/BottomSheetBlurScrollView'
import { BottomSheetInner } from '@/ui/sheets/BottomSheetInner'
import { UiText } from '@/ui/text/UiText'
import { flexShrink1 } from '@/ui/theme/tokens'

export interface WithdrawalConfirmationRow {
  label: MessageKey
  value: string
  /** Its icon and ticker follow the value. */
  currencyCode?: string
  /** Its icon stands before the value. */
  iconCode?: string
  /** For a long value: it keeps to its half of the line. */
  wrap?: boolean
  copy?: boolean
}

interface Props {
  fields: readonly WithdrawalConfirmationRow[]
  onCancel: () => void
  onConfirm: () => void
}

declare module '@/ui/sheets/sheetKinds' {
  interface SheetKinds {
    confirmationWithdrawal: Props
  }
}

/** The last look at a withdrawal. No value is ever cut here. */
export function BottomSheetConfirmationWithdrawal({ fields, onCancel, onConfirm }: Props) {
  const { t } = useLocale()
  // Another fee is about to close the sheet: until it is known, this one is not to be confirmed.
  const isFeeAwaited = useAppSelector((state) => state.withdrawalStore.feeRequest !== undefined)
  return (
    <BottomSheetInner title={t('withdrawal-screen.confirmation.header')}>
      <BottomSheetBlurScrollView testID="withdrawal-confirmation-rows">
        <View style={styles.rows}>
          <DetailLines color="inputsBorder">
            {fields.map((row) => (
              <Row key={row.label} {...row} />
            ))}
          </DetailLines>
        </View>
      </BottomSheetBlurScrollView>
      <View style={styles.buttons}>
        <EqualShares gap={14}>
          <UiButton type="secondary" fullWidth onPress={onCancel}>
            withdrawal-screen.confirmation.buttons.cancel
          </UiButton>
          <UiButton
            fullWidth
            disabled={isFeeAwaited}
            onPress={onConfirm}
            testID="withdrawal-confirmation-button-confirm"
          >
            withdrawal-screen.confirmation.buttons.confirm
          </UiButton>
        </EqualShares>
      </View>
    </BottomSheetInner>
  )
}

function Row({
  label,
  value,
  currencyCode,
  iconCode,
  wrap = false,
  copy = false,
}: WithdrawalConfirmationRow) {
  const { t } = useLocale()
  return (
    <DetailLine label={label} alignTop>
      <AmpBlockView style={[styles.value, wrap && styles.half]}>
        {iconCode !== undefined && <CurrencyIcon name={iconCode} size={16} />}
        <UiText
          font="medium"
          right
          lines={wrap ? 'even' : undefined}
          aria-label={wrap ? value : undefined}
          style={styles.text}
        >
          {wrap ? breakAnywhere(value) : value}
        </UiText>
        {currencyCode !== undefined && (
          <>
            <CurrencyIcon name={currencyCode} size={16} />
            <UiText font="medium">{getAssetTicker(currencyCode)}</UiText>
          </>
        )}
        {copy && (
          <View style={styles.copy}>
            <CopyButton label={t(label)} value={value} />
          </View>
        )}
      </AmpBlockView>
    </DetailLine>
  )
}

const styles = StyleSheet.create({
  rows: { paddingTop: 8, paddingBottom: 24 },
  value: { ...flexShrink1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 4 },
  half: { width: '50%', alignItems: 'flex-start' },
  text: { ...flexShrink1, minWidth: 0 },
  copy: { paddingTop: 2, paddingStart: 8 },
  buttons: { paddingTop: 24 },
})
