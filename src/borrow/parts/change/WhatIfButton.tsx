import { useState } from 'react'
import { View } from 'react-native'

import { usePollWhileFocused } from '@/core/hooks/usePollWhileFocused'
import { useAppDispatch } from '@/core/state'
import type { MessageKey } from '@/i18n/messageKey'
import { UiButton } from '@/ui/controls/UiButton'
import { useUnsettledTransfer } from '@/wallet/data/finance/useUnsettledTransfer'

import type { WhatIf } from './useWhatIf'
import { useIsLineChanging } from '../../data/lineRequest'
import { readLineFigures } from '../../data/readLineFigures'

/** Until the figures of a changed line are asked for again, should whoever has changed it fail to get them. */
const RETRY_MS = 5000

interface WhatIfButtonProps {
  form: WhatIf<unknown>
  label: MessageKey
  onSubmit: () => Promise<unknown>
  testID?: string
}

/**
 * The main button of a what-if. One press is enough, also when that press takes the focus off the field. It waits for
 * the end of an earlier change of the line, whose sheet the user may have left, and for the figures after it.
 */
export function WhatIfButton({ form, label, onSubmit, testID }: WhatIfButtonProps) {
  const dispatch = useAppDispatch()
  const [submitting, setSubmitting] = useState(false)
  const changing = useIsLineChanging(form.lineId)
  const readFigures = () => readLineFigures(dispatch, form.lineId)
  const unsettled = useUnsettledTransfer('creditLines', readFigures)
  // A deposit may arrive, interest is added: what bounds the amount follows while the form stands.
  usePollWhileFocused(() => readFigures().catch(() => {}), {
    fetchOnFocus: false,
    intervalMs: changing ? RETRY_MS : undefined,
  })
  const busy = submitting || changing || unsettled

  function submit() {
    setSubmitting(true)
    return onSubmit().finally(() => setSubmitting(false))
  }

  function observeTouch() {
    form.touchButton()
    return false
  }

  return (
    <View onStartShouldSetResponderCapture={observeTouch}>
      <UiButton fullWidth testID={testID} disabled={!form.canSubmit && !busy} loading={busy} onPress={submit}>
        {label}
      </UiButton>
    </View>
  )
}
