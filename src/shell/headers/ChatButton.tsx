import { useAppDispatch } from '@/core/state'
import { useLocale } from '@/i18n/useLocale'
import { intercomDisplayMessenger } from '@/integrations/support-chat/intercom'
import { UiButton } from '@/ui/controls/UiButton'
import { Icon } from '@/ui/icons/Icon'
import type { Color } from '@/ui/theme/theme'

export function ChatButton({ backgroundColor }: { backgroundColor?: Color }) {
  const { t } = useLocale()
  const dispatch = useAppDispatch()
  return (
    <UiButton
      aria-label={t('settings-screen.sections.support.title')}
      circle
      size="small"
      type="secondary"
      backgroundColor={backgroundColor}
      haptic
      glass
      onPress={() => intercomDisplayMessenger(dispatch).catch(() => {})}
      testID="chat-button"
    >
      <Icon name="message-circle" size={16} />
    </UiButton>
  )
}
