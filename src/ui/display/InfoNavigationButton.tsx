import { UiNavigationButton } from '@/ui/controls/UiNavigationButton'
import { Icon } from '@/ui/icons/Icon'

export interface InfoNavigationButtonProps {
  onPress: () => void
  iconSize?: number
  iconName?: 'info' | 'question'
}

export function InfoNavigationButton({
  onPress,
  iconSize = 21.33,
  iconName = 'info',
}: InfoNavigationButtonProps) {
  return (
    <UiNavigationButton onPress={onPress}>
      <Icon name={iconName === 'info' ? 'info' : 'circle-question-mark'} size={iconSize} />
    </UiNavigationButton>
  )
}
