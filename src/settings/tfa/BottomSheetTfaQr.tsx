import { useLocale } from '@/i18n/useLocale'
import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { UiQRCode } from '@/ui/display/UiQRCode'
import { UiRow } from '@/ui/layout/UiRow'
import { BottomSheetInner } from '@/ui/sheets/BottomSheetInner'
import { flexAlignCenter } from '@/ui/theme/tokens'

interface BottomSheetTfaQrProps {
  /** The address that authenticator apps open. */
  value: string
  onCopy: () => void
}

export function BottomSheetTfaQr({ value, onCopy }: BottomSheetTfaQrProps) {
  const { t } = useLocale()
  return (
    <BottomSheetInner title={t('settings-screen.tfa.setup.show-qr')}>
      <UiRow column offsetBottom={24} styleContainer={flexAlignCenter}>
        <AmpBlockView block>
          <UiQRCode
            value={value}
            aria-label={t('settings-screen.tfa.setup.copy-token')}
            onPress={onCopy}
            testID="settings-tfa-qr"
          />
        </AmpBlockView>
      </UiRow>
    </BottomSheetInner>
  )
}
