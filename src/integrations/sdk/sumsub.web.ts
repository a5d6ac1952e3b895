import axios from 'axios'

import { network } from '@/device/network'
import { coverApp } from '@/device/preview/activity'
import { call } from '@/device/preview/call'
import { openDialog } from '@/device/preview/dialogs'

import type { Sumsub, SumsubOptions } from './sumsub'

/** What each decision is called by the sandbox server and by the service itself. */
const decisions = {
  Approve: { answer: 'approved', status: 'Approved' },
  Reject: { answer: 'rejected', status: 'TemporarilyDeclined' },
  'Leave pending': { answer: 'pending', status: 'Pending' },
}

/** Time to read the good news. */
const APPROVAL_SHOWN = 2000

let dismiss: (() => void) | undefined

export const sumsub: Sumsub = {
  launch: ({ accessToken, renewToken, baseUrl, locale, onStatus }) =>
    call('sumsub', 'launch', [{ accessToken, baseUrl, locale }], async () => {
      if (dismiss) throw new Error('An identity check is already open')
      const uncover = coverApp()
      try {
        await check({ accessToken, renewToken, baseUrl, locale, onStatus })
      } finally {
        dismiss = undefined
        uncover()
      }
    }),
}

/** Stays open after a decision, like the service's own last page, but for an approval. */
async function check(options: SumsubOptions): Promise<void> {
  let token = options.accessToken
  let status = 'Not started'
  for (;;) {
    const choice = await choose(`Token: ${token}\nLanguage: ${options.locale}\nStatus: ${status}`)
    if (choice === undefined || choice === 'Close') return
    if (choice === 'Fail') throw new Error('The identity check cannot start')
    if (choice === 'Renew token') {
      token = await options.renewToken()
    } else if (isDecision(choice)) {
      const { answer } = decisions[choice]
      status = decisions[choice].status
      await axios.post(options.baseUrl, { access_token: token, answer }, { adapter: network.adapter })
      options.onStatus(status)
      if (status === 'Approved') setTimeout(() => dismiss?.(), APPROVAL_SHOWN)
    }
  }
}

function isDecision(choice: string): choice is keyof typeof decisions {
  return choice in decisions
}

/** undefined: the check has closed by itself. */
function choose(message: string): Promise<string | undefined> {
  return new Promise((resolve) => {
    const close = openDialog(
      {
        service: 'sumsub',
        title: 'Identity check',
        message,
        choices: [...Object.keys(decisions), 'Renew token', 'Fail', 'Close'],
        dismiss: 'Close',
      },
      ({ choice }) => resolve(choice),
    )
    dismiss = () => {
      close()
      resolve(undefined)
    }
  })
}
