import { UiLink, type UiLinkProps } from '@/ui/controls/UiLink'
import { useTheme } from '@/ui/theme/useTheme'

/** A link in the text of an `info` notice, whose dark ground needs a lighter colour. */
export function NoticeLink(props: Pick<UiLinkProps, 'children' | 'onPress'>) {
  const { dark } = useTheme()
  return <UiLink {...props} size={14} color={dark ? 'cardAqua' : 'link'} />
}
