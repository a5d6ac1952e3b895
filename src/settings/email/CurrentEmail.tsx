/*
 * Shows the account's e-mail address from the store, with a line height of 1.2 times the text
 * size, so 24 for size 20.
 */
import { useAppSelector } from '@/core/state'
import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { UiText } from '@/ui/text/UiText'

export function CurrentEmail({ size }: { size: 20 | 24 }) {
  const email = useAppSelector((state) => state.authStore.email)
  return (
    <AmpBlockView>
      <UiText size={size} font="medium" center style={{ lineHeight: size * 1.2 }} testID="current-email">
        {email}
      </UiText>
    </AmpBlockView>
  )
}
