import type { MessageKey } from '@/i18n/messageKey'
import { useLocale } from '@/i18n/useLocale'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { DetailLine } from '@/ui/display/DetailLine'
import { useClipboard } from '@/ui/feedback/useClipboard'
import { Icon } from '@/ui/icons/Icon'
import { UiRow } from '@/ui/layout/UiRow'
import { UiText } from '@/ui/text/UiText'
import { flexAlignCenter } from '@/ui/theme/tokens'

import { shortId } from '../data/operations'

/** Shows the beginning of an id and copies all of it. */
export function CopyableId({ id, label }: { id: string; label: MessageKey }) {
  const { t } = useLocale()
  const { copy } = useClipboard()
  return (
    <DetailLine label={label}>
      <UiRow offset={4} styleContainer={flexAlignCenter}>
        <UiText font="medium" numberOfLines={1}>
          {shortId(id)}
        </UiText>
        <UiTouchable
          role="button"
          aria-label={`${t('settings-screen.tfa.setup.copy-token')}: ${t(label)}`}
          hitSlop={14}
          onPress={() => copy(id)}
        >
          <Icon name="copy" size={16} color="primary" />
        </UiTouchable>
      </UiRow>
    </DetailLine>
  )
}
