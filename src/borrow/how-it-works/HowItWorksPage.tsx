import { type ReactNode, useEffectEvent, useLayoutEffect } from 'react'

import { links } from '@/core/constants'
import type { MessageKey } from '@/i18n/messageKey'
import { useLocale } from '@/i18n/useLocale'
import { UiLink } from '@/ui/controls/UiLink'
import { UiSkeleton } from '@/ui/display/UiSkeleton'
import { UiNotification } from '@/ui/feedback/UiNotification'
import { UiRow } from '@/ui/layout/UiRow'
import { NumberedStep } from '@/ui/lists/NumberedStep'
import { UiText } from '@/ui/text/UiText'
import { alignSelfCenter } from '@/ui/theme/tokens'
import { useLendingAssetsList } from '@/wallet/data/assets/useAssetsList'

import { MaxLtvTable } from './MaxLtvTable'
import { useBorrowData } from '../data/useBorrowData'
import { ButtonEstimateCreditLine } from '../parts/entry/ButtonEstimateCreditLine'
import { ButtonOpenCreditLine } from '../parts/entry/ButtonOpenCreditLine'
import { formatFigure } from '../parts/formatFigure'
import { AprTiersTable } from '../parts/ltv/AprTiersTable'
import { MaskedText } from '../parts/MaskedText'
import { BorrowPage } from '../parts/page/BorrowPage'
import { PageScroll } from '../parts/page/PageScroll'

export function HowItWorksPage() {
  const { t } = useLocale()
  const { overview, isLoadingOverview, fetchBorrowOverview } = useBorrowData()
  const assets = useLendingAssetsList()

  // Before the effect of the table of rates, which would otherwise ask for the overview as well.
  const load = useEffectEvent(() => {
    void fetchBorrowOverview()
    // They bring only the logos.
    assets.fetchList().catch(() => {})
  })
  useLayoutEffect(() => load(), [])

  return (
    <BorrowPage testID="borrow-how-it-works-screen" title="borrow.how-it-works.title">
      <PageScroll>
        <Chapter>
          <UiText tx="borrow.how-it-works.main.description" size={16} lineHeight={22.4} />
          <Points
            title="borrow.how-it-works.main.steps.title"
            items={t('borrow.how-it-works.main.steps.items')}
            numbered
          />
          <ButtonEstimateCreditLine
            buttonType="secondary"
            fullWidth
            label={t('borrow.how-it-works.main.estimate-button-label')}
          />
        </Chapter>

        <Chapter title="borrow.how-it-works.estimated.title">
          <UiSkeleton loading={isLoadingOverview} width={160} height={29} style={alignSelfCenter}>
            <MaskedText size={24} center>
              {formatFigure(overview?.borrowing_power ?? { asset: '', amount: '0' })}
            </MaskedText>
          </UiSkeleton>
          <UiText tx="borrow.how-it-works.estimated.description" center />
          <Points
            title="borrow.how-it-works.estimated.list.title"
            items={t('borrow.how-it-works.estimated.list.items')}
          />
          <ButtonOpenCreditLine fullWidth />
        </Chapter>

        <Chapter title="borrow.how-it-works.rates.title">
          <UiText tx="borrow.how-it-works.rates.description" center />
          <AprTiersTable titleUppercase withSeparator />
          <UiNotification type="info" message={t('borrow.how-it-works.rates.info')} />
          <UiLink size={14} center numberOfLines={2} openInApp href={links.creditLine.help}>
            borrow.how-it-works.rates.lean-more
          </UiLink>
        </Chapter>

        <Chapter title="borrow.how-it-works.ltv-tiers.title">
          <MaxLtvTable
            collateral={overview?.collateral ?? []}
            loading={isLoadingOverview || assets.isLoading}
          />
        </Chapter>

        {(['terms', 'repay-loan', 'manage-collateral'] as const).map((topic) => (
          <Chapter key={topic} title={`borrow.how-it-works.${topic}.title`}>
            {t(`borrow.how-it-works.${topic}.items`).map(({ title, description }) => (
              <UiRow key={title} column offset={4}>
                <UiText font="medium">{title}</UiText>
                <UiText>{description}</UiText>
              </UiRow>
            ))}
          </Chapter>
        ))}
      </PageScroll>
    </BorrowPage>
  )
}

function Chapter({ title, children }: { title?: MessageKey; children: ReactNode }) {
  return (
    <UiRow column offset={16} offsetBottom={16}>
      {title && <UiText tx={title} role="heading" size={20} font="medium" center />}
      {children}
    </UiRow>
  )
}

function Points({
  title,
  items,
  numbered = false,
}: {
  title: MessageKey
  items: readonly string[]
  numbered?: boolean
}) {
  return (
    <UiRow column offset={12} offsetTop={8} offsetBottom={8}>
      <UiText tx={title} role="heading" size={16} font="medium" />
      {items.map((item, index) => (
        <NumberedStep key={index} number={numbered ? `#${index + 1}` : '•'}>
          <UiText>{item}</UiText>
        </NumberedStep>
      ))}
    </UiRow>
  )
}
