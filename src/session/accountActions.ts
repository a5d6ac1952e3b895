import { accountAction } from './accountAction'
import type { MobileInfo, PushTokenRegistration } from './AccountAPI'

export const initSumSub = accountAction('account/initSumSub', (api) => api.initSumSub())

export const sendPushToken = accountAction(
  'account/sendPushToken',
  (api, registration: PushTokenRegistration) => api.sendPushToken(registration),
)

export const sendAppsFlyerID = accountAction('account/sendAppsFlyerID', (api, info: MobileInfo) =>
  api.sendAppsFlyerID(info),
)

export const getActiveSessions = accountAction('account/getActiveSessions', (api) => api.getActiveSessions())

export const terminateSession = accountAction('account/terminateSession', (api, id: string) =>
  api.terminateSession(id),
)

export const terminateAllSessions = accountAction('account/terminateAllSessions', (api) =>
  api.terminateAllSessions(),
)

export const changeSettings = accountAction('account/changeSettings', (api, settings: { language: string }) =>
  api.changeSettings(settings),
)
