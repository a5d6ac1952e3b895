/*
 * Renders the history block of a credit line page: a skeleton while the operations are undefined,
 * then a heading with a link to the full history and a plate with one row per operation. It
 * fetches nothing and keeps no state; the parent hands in the list, so the move from skeleton to
 * rows depends on that prop alone.
 */
import { Fragment } from 'react'
import { StyleSheet, View } from 'react-native'

import { useLocale } from '@/i18n/useLocale'
import { navigateToCreditLineHistory } from '@/shell/navigation'
import { UiLink } from '@/ui/controls/UiLink'
import { UiSkeleton } from '@/ui/display/UiSkeleton'
import { UiRow } from '@/ui/layout/UiRow'
import { ListSeparatorComponent } from '@/ui/lists/ListSeparatorComponent'
import { UiSectionTitle } from '@/ui/lists/UiSectionTitle'
import { SearchEmpty } from '@/ui/sheets/SearchEmpty'
import { flex1 } from '@/ui/theme/tokens'

import type { SecuredFinancingOperation } from '../data/creditLineRecords'
import { CreditLineHistoryItem } from '../parts/CreditLineHistoryItem'
import { Plate } from '../parts/Plate'

interface RecentOperationsProps {
  creditLineId: string
  /** Undefined until the first answer. */
  operations: readonly SecuredFinancingOperation[] | undefined
}

export function RecentOperations({ creditLineId, operations }: RecentOperationsProps) {
  const { t } = useLocale()

  // Only undefined means loading. An empty array is truthy, so it passes this check and reaches
  // the empty-list text below.
  if (!operations) {
    return (
      <UiRow column offset={12}>
        <UiSkeleton loading width={160} height={14} />
        <UiSkeleton loading height={200} borderRadius={16} />
      </UiRow>
    )
  }

  // A separator goes before each row except the first, so three operations get two separators and
  // a single one gets none.
  return (
    <View>
      <View style={styles.heading}>
        <View style={flex1}>
          <UiSectionTitle title={t('borrow.credit-line-details.credit-line-history')} />
        </View>
        <UiLink size={14} onPress={() => navigateToCreditLineHistory(creditLineId)}>
          borrow.credit-line-details.view-all
        </UiLink>
      </View>
      <Plate style={styles.list}>
        {operations.map((operation, index) => (
          <Fragment key={operation.id}>
            {index > 0 && <ListSeparatorComponent color="inputsBorder" />}
            <CreditLineHistoryItem operation={operation} creditLineId={creditLineId} withoutSign />
          </Fragment>
        ))}
        {operations.length === 0 && (
          <SearchEmpty text={t('borrow.credit-line-history.empty-list')} offset={24} />
        )}
      </Plate>
    </View>
  )
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'baseline', paddingEnd: 8 },
  list: { paddingVertical: 4, paddingHorizontal: 12 },
})
