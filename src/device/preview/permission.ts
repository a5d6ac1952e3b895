import { ask } from '@/device/preview/dialogs'
import { changeSettings, settings } from '@/device/preview/settings'
import type { Settings } from '@/device/preview/types'

/** Whether the user allows it; where the phone has not asked yet, it does now and keeps the answer. */
export async function requestPermission(
  service: string,
  name: keyof Settings['permissions'],
  title: string,
): Promise<boolean> {
  if (settings().permissions[name] === 'ask') {
    const { choice } = await ask({
      service,
      title,
      choices: ['Allow', 'Deny'],
      dismiss: 'Deny',
      covers: true,
    })
    const permissions = {
      ...settings().permissions,
      [name]: choice === 'Allow' ? 'granted' : 'denied',
    } as const
    changeSettings({ permissions })
  }
  return settings().permissions[name] === 'granted'
}
