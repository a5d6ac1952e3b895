import Empty from '@assets/illustrations/statement-empty.svg'
import Ready from '@assets/illustrations/statement-ready.svg'

export function StatementIllustration({ variant }: { variant: 'empty' | 'success' }) {
  const Picture = variant === 'empty' ? Empty : Ready
  return <Picture width={216} height={120} aria-hidden />
}
