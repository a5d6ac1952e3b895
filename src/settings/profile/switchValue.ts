import type { Translate } from '@/i18n/i18n'
import type { UiMenuItemValue } from '@/ui/lists/UiMenuItem'

/** "On" or "Off" at the end of a menu row. */
export function switchValue(on: boolean, t: Translate): UiMenuItemValue {
  return on
    ? { label: t('settings-screen.enabled-label'), type: 'success' }
    : { label: t('settings-screen.disabled-label'), type: 'error' }
}
