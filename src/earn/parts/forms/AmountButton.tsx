import { UiButton, type UiButtonProps } from '@/ui/controls/UiButton'

import { useAmount } from './AmountForm'

/** Given the amount, and what empties the form. */
export type AmountHandler = (amount: string, resetForm: () => void) => unknown

interface AmountButtonProps extends Omit<UiButtonProps, 'onPress' | 'disabled'> {
  /** Without it the button is disabled, as it is while the amount has a problem. */
  onSubmit: AmountHandler | undefined
}

export function AmountButton({ onSubmit, ...button }: AmountButtonProps) {
  const { amount, problem, reset } = useAmount()
  return (
    <UiButton
      {...button}
      fullWidth
      disabled={!onSubmit || problem !== ''}
      onPress={() => onSubmit?.(amount, reset)}
    />
  )
}
