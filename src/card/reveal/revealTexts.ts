/*
 * Prepares what the reveal sheet shows, without any state: labelled lines for data that came as
 * text, or an HTML page that frames an address. Both are plain functions of their input.
 */
import type { MessageKey } from '@/i18n/i18n'

export interface CardDetail {
  label: MessageKey
  shown: string
  /** What is copied. */
  value: string
  /**
   * Decides whether the secret options are used for copying.
   */
  secret: boolean
}

interface CardData {
  holder: string
  number: string
  expiry: string
  code: string
  country: string
}

/** The lines of the sheet; one without a value is left out. */
export function cardDetailLines({ holder, number, expiry, code, country }: CardData): CardDetail[] {
  // Blanks go first, so that grouping counts digits only. The grouping below adds a blank only
  // where a character follows: sixteen digits get three blanks and none at the end.
  const digits = number.replace(/\s/g, '')
  const line = (label: MessageKey, value: string, secret = false) => ({ label, value, shown: value, secret })
  return [
    line('card.settings.card-details.cardholder-name', holder),
    {
      ...line('card.settings.card-details.card-number', digits, true),
      shown: digits.replace(/.{4}(?=.)/g, '$& '),
    },
    line('card.settings.card-details.expiry', expiry),
    line('card.settings.card-details.cvc', code, true),
    line('card.settings.card-details.country-of-issuer', country),
  ].filter(({ value }) => value !== '')
}

/**
 * Shared by the frame and the view around it, which must agree.
 */
export const ISSUER_PAGE_HEIGHT = 400

/** The page around the issuer's own. */
export function issuerPageFrame(address: string, background: string): string {
  // Written as character references, a quote becomes &#34; and cannot end the src attribute; the
  // browser turns it back when reading the address.
  const source = address.replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`)
  return `<!doctype html>
<html>
<head>
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1">
<style>html, body { margin: 0; padding: 0; background: ${background} } iframe { display: block; border: 0 }</style>
</head>
<body><iframe id="card-data-iframe" width="100%" height="${ISSUER_PAGE_HEIGHT}" src="${source}"></iframe></body>
</html>`
}
