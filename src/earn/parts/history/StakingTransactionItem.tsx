import { useLocale } from '@/i18n/useLocale'
import { UiLabel } from '@/ui/display/UiLabel'

import { stakingKind } from './transactionKinds'
import { TransactionLine } from './TransactionLine'
import { TransactionStatus, type StakingTransaction } from '../../data/staking/stakingRecords'

export function StakingTransactionItem({ item }: { item: StakingTransaction }) {
  const { t } = useLocale()
  const kind = stakingKind(item)
  return (
    <TransactionLine
      label={kind ? t(kind.label) : item.type}
      time={item.time}
      amount={item.amount}
      direction={kind?.direction}
      badge={kind && <Badge status={item.status} />}
    />
  )
}

const padded = { paddingHorizontal: 8 }

function Badge({ status }: { status: string }) {
  const { t } = useLocale()
  const completed = status === TransactionStatus.COMPLETE
  if (!completed && status !== TransactionStatus.PENDING && status !== TransactionStatus.CLOSURE) return null
  return (
    <UiLabel color={completed ? 'green' : 'yellow'} styles={padded}>
      {t(completed ? 'statuses.completed' : 'statuses.pending')}
    </UiLabel>
  )
}
