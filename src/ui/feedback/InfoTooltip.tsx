import type { MessageKey } from '@/i18n/i18n'
import { useLocale } from '@/i18n/useLocale'

import { UiTooltip, type UiTooltipProps } from './UiTooltip'

export interface InfoTooltipProps extends Pick<UiTooltipProps, 'iconColor' | 'iconSize'> {
  title: MessageKey
  description: MessageKey
}

/** An information mark with two messages behind it. */
export function InfoTooltip({ title, description, ...icon }: InfoTooltipProps) {
  const { t } = useLocale()
  return (
    <UiTooltip withReferenceButton title={t(title)} {...icon}>
      {t(description)}
    </UiTooltip>
  )
}
