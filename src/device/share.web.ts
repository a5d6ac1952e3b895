import { inBrowser } from '@/device/preview/browser'
import { call } from '@/device/preview/call'
import { ask } from '@/device/preview/dialogs'
import { state } from '@/device/preview/state'
import type { Share } from '@/device/share'

export const share: Share = {
  text: (message) =>
    call('share', 'text', [message], async () => {
      await sheet('Share', message)
    }),
  canShareFile: () => call('share', 'canShareFile', [], () => true),
  file: (uri, options) =>
    call('share', 'file', [uri, options], () =>
      offer(uri, { ...options, name: decodeURIComponent(uri.slice(uri.lastIndexOf('/') + 1)) }),
    ),
  fileDialog: (uri, options) =>
    call('share', 'fileDialog', [uri, options], () => offer(uri, { ...options, title: 'Share' })),
}

async function sheet(title: string, message: string) {
  const choices = ['Share', 'Dismiss']
  const { choice } = await ask({
    service: 'share',
    title,
    message,
    choices,
    dismiss: 'Dismiss',
    covers: true,
  })
  return choice === 'Share'
}

async function offer(
  uri: string,
  { title, name, mimeType }: { title: string; name: string; mimeType: string },
) {
  const text = state().files[uri]
  if (text === undefined) throw new Error(`Not allowed to read file under given URL: ${uri}`)
  if (!(await sheet(title, name)) || !inBrowser) return
  const link = document.createElement('a')
  link.href = URL.createObjectURL(new Blob([text], { type: mimeType }))
  link.download = name
  link.click()
  URL.revokeObjectURL(link.href)
}
