/*
 * Draws the deposit header with the ticker in its title, and a share button only when a handler is
 * given.
 */
import { ScreenHeader } from '@/shell/stack/ScreenHeader'
import { ShareButton } from '@/ui/display/ShareButton'

export function DepositHeader({ ticker, onShare }: { ticker: string; onShare?: () => unknown }) {
  return (
    <ScreenHeader
      title="deposit-screen.header.currency-title"
      titleOptions={{ currency: ticker }}
      rightContainer={onShare && <ShareButton onPress={onShare} />}
    />
  )
}
