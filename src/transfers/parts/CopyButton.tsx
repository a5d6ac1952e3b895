import { useLocale } from '@/i18n/useLocale'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { useClipboard } from '@/ui/feedback/useClipboard'
import { Icon } from '@/ui/icons/Icon'

/** `label` tells a screen reader what is copied. */
export function CopyButton({ label, value }: { label: string; value: string }) {
  const { t } = useLocale()
  const { copy } = useClipboard()
  return (
    <UiTouchable
      role="button"
      aria-label={`${t('settings-screen.tfa.setup.copy-token')}: ${label}`}
      hitSlop={14}
      onPress={() => copy(value)}
    >
      <Icon name="copy" size={16} />
    </UiTouchable>
  )
}
