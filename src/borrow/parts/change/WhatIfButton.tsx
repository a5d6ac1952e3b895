import { useState } from 'react'
import { View } from 'react-native'

import type { MessageKey } from '@/i18n/messageKey'
import { UiButton } from '@/ui/controls/UiButton'

import type { WhatIf } from './useWhatIf'

interface WhatIfButtonProps {
  form: WhatIf<unknown>
  label: MessageKey
  onSubmit: () => Promise<unknown>
  testID?: string
}

/** The main button of a what-if. One press is enough, also when that press takes the focus off the field. */
export function WhatIfButton({ form, label, onSubmit, testID }: WhatIfButtonProps) {
  const [submitting, setSubmitting] = useState(false)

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
      <UiButton
        fullWidth
        testID={testID}
        disabled={!form.canSubmit && !submitting}
        loading={submitting}
        onPress={submit}
      >
        {label}
      </UiButton>
    </View>
  )
}
