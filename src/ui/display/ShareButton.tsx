import { useLocale } from '@/i18n/useLocale'
import { UiNavigationButton } from '@/ui/controls/UiNavigationButton'
import { useShare } from '@/ui/feedback/useShare'
import { Icon } from '@/ui/icons/Icon'

export interface ShareButtonProps {
  /** Takes the place of sharing the message. */
  onPress?: () => unknown
  message?: string
}

export function ShareButton({ onPress, message = '' }: ShareButtonProps) {
  const { t } = useLocale()
  const { share } = useShare()

  return (
    <UiNavigationButton
      aria-label={t('settings-screen.statements.success.share')}
      onPress={onPress ?? (() => share(message))}
    >
      <Icon name="share-2" size={21.33} />
    </UiNavigationButton>
  )
}
