import type { Money } from '@/core/api/readers'
import type { MessageKey } from '@/i18n/messageKey'
import { useLocale } from '@/i18n/useLocale'
import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { UiNotification } from '@/ui/feedback/UiNotification'

import { judgeLimit } from './judgeLimit'
import { formatFigure } from '../formatFigure'
import { Headline } from '../Headline'

interface ProposalLimitProps {
  label: MessageKey
  limit: Money | undefined
  minimum: Money | undefined
  hasCollateral: boolean
}

/** The limit that the chosen collateral gives, and a word if that is not enough yet. */
export function ProposalLimit({ label, limit, minimum, hasCollateral }: ProposalLimitProps) {
  const { t } = useLocale()
  return (
    <>
      <Headline label={label}>{formatFigure(limit)}</Headline>
      {hasCollateral && judgeLimit(limit, minimum).belowMinimum && (
        <AmpBlockView>
          <UiNotification
            type="info"
            message={t('borrow.open-credit-line.min-amount-info', { value: formatFigure(minimum) })}
          />
        </AmpBlockView>
      )}
    </>
  )
}
