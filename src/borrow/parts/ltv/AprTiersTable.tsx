import { Fragment, useEffect } from 'react'

import { getState, useAppDispatch, useAppSelector } from '@/core/state'
import { useLocale } from '@/i18n/useLocale'
import { Preloader } from '@/ui/controls/Preloader'
import { formatPercent } from '@/ui/format/formatAmount'
import { UiRow } from '@/ui/layout/UiRow'
import { ListSeparatorComponent } from '@/ui/lists/ListSeparatorComponent'
import { UiText } from '@/ui/text/UiText'
import { flex1 } from '@/ui/theme/tokens'

import { tierRange } from './tierRange'
import { fetchSecuredFinancingOverview } from '../../data/borrowActions'
import type { AprTier } from '../../data/creditLineRecords'

interface AprTiersTableProps {
  /** Without them: those of the overview, which is asked for if there is none. */
  aprTiers?: readonly AprTier[]
  withSeparator?: boolean
  separatorColor?: 'white' | 'gray'
  titleUppercase?: boolean
}

export function AprTiersTable({
  aprTiers,
  withSeparator = false,
  separatorColor = 'white',
  titleUppercase = false,
}: AprTiersTableProps) {
  const { t } = useLocale()
  const dispatch = useAppDispatch()
  const general = useAppSelector((state) => state.borrowStore.overview?.apr_tiers)
  const loading = useAppSelector((state) => state.borrowStore.loadingState.overview)
  const failed = useAppSelector((state) => state.borrowStore.errors.overview !== null)

  const missing = !aprTiers && !general && !loading && !failed
  useEffect(() => {
    // The page around the table may have asked since this was drawn.
    if (missing && !getState().borrowStore.loadingState.overview)
      void dispatch(fetchSecuredFinancingOverview())
  }, [missing, dispatch])

  const tiers = aprTiers ?? general ?? []
  if (tiers.length === 0 && !general?.length && !loading && !failed) return null

  const body = () => {
    if (loading) return <Preloader />
    if (failed) return <UiText tx="errors.unknown" center />
    return tiers.map(({ apr_percent }, index) => (
      <Fragment key={index}>
        <UiRow offset={8}>
          <UiText style={flex1}>{tierRange(tiers, index, t)}</UiText>
          <UiText>{formatPercent(apr_percent)}</UiText>
        </UiRow>
        {withSeparator && (
          <ListSeparatorComponent color={separatorColor === 'gray' ? 'card' : 'background'} />
        )}
      </Fragment>
    ))
  }

  return (
    <UiRow column offset={12}>
      <UiRow offset={8}>
        <UiText
          tx="borrow.how-it-works.rates.max-ltv"
          font="medium"
          uppercase={titleUppercase}
          style={flex1}
        />
        <UiText tx="borrow.how-it-works.rates.apr" font="medium" uppercase={titleUppercase} />
      </UiRow>
      <ListSeparatorComponent color="background" />
      {body()}
    </UiRow>
  )
}
