import { CommonZeroState } from '@/home/parts/CommonZeroState'
import { promiseIcon } from '@/home/parts/promiseIcon'
import { ZeroStateButtonsRow } from '@/home/parts/ZeroStateButtonsRow'
import { useLocale } from '@/i18n/useLocale'
import { navigateToCreditLineHowItWork } from '@/shell/navigation'
import { useTheme } from '@/ui/theme/useTheme'
import Picture from '@assets/illustrations/borrow-tab-empty.svg'

import { ButtonOpenCreditLine } from '../parts/entry/ButtonOpenCreditLine'

const promises = [
  ['on-demand-capital', promiseIcon('zap')],
  ['low-apr', promiseIcon('circle-slash-2')],
  ['multi-collateral', promiseIcon('layers')],
  ['total-control', promiseIcon('sliders-horizontal')],
  ['risk-management', promiseIcon('gauge')],
  ['multi-currency', promiseIcon('badge-euro')],
] as const

/** What a user sees who has never had a credit line. */
export function BorrowOnboarding() {
  const { t } = useLocale()
  const { colors } = useTheme()

  const items = promises.map(([name, logo]) => ({
    logo,
    title: t(`zero-state.borrow.credit-line.items.${name}.title`),
    description: t(`zero-state.borrow.credit-line.items.${name}.description`),
  }))

  return (
    <CommonZeroState
      picture={Picture}
      title="zero-state.borrow.title"
      subtitle="zero-state.borrow.subtitle"
      colors={{
        background: colors.zeroStateBackgroundSoftCoral,
        icon: colors.zeroStateIconSoftCoral,
        badge: colors.zeroStateBadgeSoftCoral,
      }}
      tabs={[{ label: t('zero-state.borrow.credit-line.label'), items }]}
      buttons={
        <ZeroStateButtonsRow onHelpPress={() => navigateToCreditLineHowItWork()}>
          <ButtonOpenCreditLine fullWidth />
        </ZeroStateButtonsRow>
      }
    />
  )
}
