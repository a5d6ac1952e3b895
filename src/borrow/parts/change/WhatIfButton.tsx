import { useState } from 'react'
import { View } from 'react-native'

import { useAppSelector } from '@/core/state'
import type { MessageKey } from '@/i18n/messageKey'
import { UiButton } from '@/ui/controls/UiButton'

import type { WhatIf } from './useWhatIf'

interface WhatIfButtonProps {
  form: WhatIf<unknown>
  label: MessageKey
  onSubmit: () => Promise<unknown>
  testID?: string
}

/**
 * The main button of a what-if. One press is enough, also when that press takes the focus off the field. It waits for
 * the end of an earlier change of the line, whose sheet the user may have left.
 */
export function WhatIfButton({ form, label, onSubmit, testID }: WhatIfButtonProps) {
  const [submitting, setSubmitting] = useState(false)
  const changing = useAppSelector(({ borrowStore }) => borrowStore.changing.includes(form.lineId))
  const busy = submitting || changing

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
