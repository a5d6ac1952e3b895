import { Icon } from '@/ui/icons/Icon'
import { UiRow } from '@/ui/layout/UiRow'
import { UiText } from '@/ui/text/UiText'

export function TfaRequiredMessage() {
  return (
    <UiRow column offset={24} styleContainer={{ alignItems: 'center' }}>
      <Icon name="shield-check" size={48} color="text" />
      <UiRow column offset={8}>
        <UiText tx="tfa-required-screen.title" size={20} font="medium" center role="heading" />
        <UiText tx="tfa-required-screen.description" color="textGray" center />
      </UiRow>
    </UiRow>
  )
}
