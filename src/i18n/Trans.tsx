import { Fragment, type ReactNode } from 'react'

import type { MessageKey, TranslateOptions } from './i18n'
import { splitRichText } from './richText'
import { useLocale } from './useLocale'

interface TransProps {
  /** The key of a message with tag pairs. */
  t: MessageKey
  options?: TranslateOptions
  /** Draws the text inside a tag pair, by the tag's name. */
  components?: Readonly<Record<string, (text: string) => ReactNode>>
}

/** The pieces of a message with links in it, to be placed inside a text control. */
export function Trans({ t: key, options, components = {} }: TransProps) {
  const { t } = useLocale()
  return splitRichText(t(key, options)).map(({ tag, text }, index) => {
    const draw = tag === undefined ? undefined : components[tag]
    return <Fragment key={index}>{draw ? draw(text) : text}</Fragment>
  })
}
