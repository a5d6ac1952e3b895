import { links } from '@/core/constants'
import { isWeb } from '@/core/platform'
import { Trans } from '@/i18n/Trans'
import { UiLink } from '@/ui/controls/UiLink'
import { UiText } from '@/ui/text/UiText'

const drawLink = (href: string) =>
  function draw(text: string) {
    return (
      <UiLink size={14} href={href}>
        {text}
      </UiLink>
    )
  }

/** What the captcha service wants to be said on a web page that it protects. */
export function CaptchaInfoWeb() {
  if (!isWeb) return null
  return (
    <UiText center style={{ maxWidth: 482, alignSelf: 'center' }}>
      <Trans
        t="google-captcha-info.info"
        components={{ privacy: drawLink(links.captcha.privacy), terms: drawLink(links.captcha.terms) }}
      />
    </UiText>
  )
}
