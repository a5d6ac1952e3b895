import type { AlertButton, AlertOptions } from './safeAlert'
import { useAlert } from './useAlert'

/** How screens ask a question or give a warning. Texts are translated already. */
export function useCustomAlert() {
  const { showAlert } = useAlert()

  return {
    alert(title: string, message?: string, buttons?: readonly AlertButton[], options?: AlertOptions): void {
      showAlert({ title, message, buttons, options })
    },
  }
}
