/*
 * Keeps files as a flat map from address to text in the preview state, where directories exist
 * only as the beginnings of addresses. A write or a removal puts a new map in place of the old.
 */
import type { Files } from '@/device/files'
import { call } from '@/device/preview/call'
import { changeState, state } from '@/device/preview/state'

export const files: Files = {
  cacheDirectory: 'file:///data/user/0/velmo/cache/',
  documentDirectory: 'file:///data/user/0/velmo/files/',
  // Only files have content to show; the directories above them go without saying.
  makeDirectory: (uri) => call('files', 'makeDirectory', [uri], () => {}),
  list: (uri) =>
    call('files', 'list', [uri], () => {
      const within = Object.keys(state().files).filter((file) => file.startsWith(uri))
      // Listing "a/" with "a/b/c" and "a/b/d" finds "b" twice, and the Set names it once.
      return [...new Set(within.map((file) => file.slice(uri.length).split('/')[0] ?? ''))]
    }),
  writeText: (uri, text) =>
    call('files', 'writeText', [uri, text], () => changeState({ files: { ...state().files, [uri]: text } })),
  remove: (uri) =>
    call('files', 'remove', [uri], () => {
      // The closing slash keeps neighbours apart: removing "a/b" takes "a/b/c" but leaves "a/bc".
      const within = `${uri.replace(/\/$/, '')}/`
      const left = Object.entries(state().files).filter(([file]) => file !== uri && !file.startsWith(within))
      changeState({ files: Object.fromEntries(left) })
    }),
}
