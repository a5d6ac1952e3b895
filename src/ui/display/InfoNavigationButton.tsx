/*
 * A navigation button with an info or a question icon. Its spoken name is the same translated text
 * for both, since the icon alone tells a screen reader nothing.
 */
import { useLocale } from '@/i18n/useLocale'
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
  const { t } = useLocale()

  return (
    <UiNavigationButton aria-label={t('borrow.buttons.how-it-works')} onPress={onPress}>
      <Icon name={iconName === 'info' ? 'info' : 'circle-question-mark'} size={iconSize} />
    </UiNavigationButton>
  )
}
