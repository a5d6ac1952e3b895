import { links } from '@/core/constants'
import type { MessageKey } from '@/i18n/i18n'
import { Trans } from '@/i18n/Trans'
import { UiLink } from '@/ui/controls/UiLink'
import { UiText, type UiTextProps } from '@/ui/text/UiText'

const link = (text: string) => (
  <UiLink size={14} href={links.savings.terms} openInApp>
    {text}
  </UiLink>
)

/** A sentence with the link to the terms of savings in it. */
export function SavingsTerms({
  sentence,
  ...look
}: { sentence: MessageKey } & Pick<UiTextProps, 'color' | 'style'>) {
  return (
    <UiText {...look}>
      <Trans t={sentence} components={{ link }} />
    </UiText>
  )
}
