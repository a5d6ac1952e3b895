export function getTotpSecretClipboardValue(secret: string): string {
  return secret.replace(/\s/g, '')
}

/** In groups of four, for whoever types it off. */
export function formatTotpSecretForDisplay(secret: string): string {
  return (
    getTotpSecretClipboardValue(secret)
      .match(/.{1,4}/g)
      ?.join(' ') ?? ''
  )
}
