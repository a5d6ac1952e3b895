/*
 * Draws a full-width button that opens the support messenger; as fullWidth and onPress follow the
 * spread, no prop can replace them.
 */
import { useAppDispatch } from '@/core/state'
import { intercomDisplayMessenger } from '@/integrations/support-chat/intercom'
import { UiButton, type UiButtonProps } from '@/ui/controls/UiButton'

export function ContactSupportButton(props: Pick<UiButtonProps, 'children' | 'type'>) {
  const dispatch = useAppDispatch()
  return <UiButton {...props} fullWidth onPress={() => intercomDisplayMessenger(dispatch)} />
}
