import type { MessageKey } from '@/i18n/messageKey'
import { useLocale } from '@/i18n/useLocale'
import { CopyButton } from '@/ui/display/CopyButton'
import { DetailLine } from '@/ui/display/DetailLine'
import { UiRow } from '@/ui/layout/UiRow'
import { UiText } from '@/ui/text/UiText'
import { flexAlignCenter } from '@/ui/theme/tokens'

import { shortId } from '../data/operations'

/** Shows the beginning of an id and copies all of it. */
export function CopyableId({ id, label }: { id: string; label: MessageKey }) {
  const { t } = useLocale()
  return (
    <DetailLine label={label}>
      <UiRow offset={4} styleContainer={flexAlignCenter}>
        <UiText font="medium" numberOfLines={1}>
          {shortId(id)}
        </UiText>
        <CopyButton label={t(label)} value={id} color="primary" />
      </UiRow>
    </DetailLine>
  )
}
