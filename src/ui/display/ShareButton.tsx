import { UiNavigationButton } from '@/ui/controls/UiNavigationButton'
import { useShare } from '@/ui/feedback/useShare'
import { Icon } from '@/ui/icons/Icon'

export interface ShareButtonProps {
  /** Takes the place of sharing the message. */
  onPress?: () => unknown
  message?: string
}

export function ShareButton({ onPress, message = '' }: ShareButtonProps) {
  const { share } = useShare()
  return (
    <UiNavigationButton onPress={onPress ?? (() => share(message))}>
      <Icon name="share-2" size={21.33} />
    </UiNavigationButton>
  )
}
