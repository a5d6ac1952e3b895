import type { MessageKey } from '@/i18n/i18n'
import { useLocale } from '@/i18n/useLocale'
import { UiLink } from '@/ui/controls/UiLink'
import { UiRow } from '@/ui/layout/UiRow'
import { UiText } from '@/ui/text/UiText'

interface CredentialsHeadingProps {
  title: MessageKey
  /** Stands before the link. */
  question: MessageKey
  link: MessageKey
  onPressLink: () => void
  linkTestID: string
}

/** The title of signing in or signing up, and under it the way to the other. */
export function CredentialsHeading({
  title,
  question,
  link,
  onPressLink,
  linkTestID,
}: CredentialsHeadingProps) {
  const { t } = useLocale()
  return (
    <UiRow column offset={8}>
      <UiText tx={title} size={32} font="medium" center role="heading" />
      <UiText center>
        {t(question)}{' '}
        <UiLink size={14} onPress={onPressLink} testID={linkTestID}>
          {link}
        </UiLink>
      </UiText>
    </UiRow>
  )
}
