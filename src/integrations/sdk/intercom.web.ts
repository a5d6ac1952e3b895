import { call } from '@/device/preview/call'
import { openDialog } from '@/device/preview/dialogs'
import { changeState, state } from '@/device/preview/state'
import type { State } from '@/device/preview/types'

import type { Intercom, IntercomSpace } from './intercom'

const titles: { [space in IntercomSpace]: string } = {
  home: 'Support chat',
  messages: 'Support chat: messages',
  help: 'Support chat: help centre',
}

export const intercom: Intercom = {
  isLoggedIn: () => slowly('isLoggedIn', [], () => state().chat.user !== undefined),
  loginUnidentified: () => slowly('loginUnidentified', [], () => login(null)),
  loginUser: (user) => slowly('loginUser', [user], () => login(user.userId)),
  setUserHash: (hash) => slowly('setUserHash', [hash], () => {}),
  updateUser: (attributes) =>
    slowly('updateUser', [attributes], () => {
      if (attributes.languageOverride) changeChat({ language: attributes.languageOverride })
    }),
  logout: () => slowly('logout', [], () => changeState({ chat: { visible: state().chat.visible } })),
  setMessagesVisible: (visible) => slowly('setMessagesVisible', [visible], () => changeChat({ visible })),
  sendToken: (token) => slowly('sendToken', [token], () => {}),
  present: (space) =>
    slowly('present', [space], () => {
      const { user, language } = state().chat
      const message = `User: ${user ?? 'visitor'}\nLanguage: ${language ?? 'not set'}`
      // Done as soon as the chat is in front, not when it closes.
      openDialog(
        {
          service: 'intercom',
          title: titles[space],
          message,
          choices: ['Close'],
          dismiss: 'Close',
          covers: true,
        },
        () => {},
      )
    }),
}

/** Each call takes a while, so that calls in the wrong order show. */
async function slowly<T>(operation: string, args: unknown[], answer: () => T): Promise<T> {
  try {
    return await call('intercom', operation, args, async () => {
      await new Promise((resolve) => setTimeout(resolve, 50))
      return answer()
    })
  } catch (error) {
    throw Object.assign(error as Error, { domain: 'intercom' })
  }
}

function login(user: string | null) {
  if (state().chat.user !== undefined) throw new Error('A user is logged in already')
  changeChat({ user })
}

function changeChat(change: Partial<State['chat']>) {
  changeState({ chat: { ...state().chat, ...change } })
}
