import { AxiosError, getAdapter } from 'axios'

import type { Network } from '@/device/network'
import { call } from '@/device/preview/call'
import { settings } from '@/device/preview/settings'

export const network: Network = {
  adapter: (config) =>
    call('network', 'request', [config.method, config.url], () => {
      if (!settings().online) throw new AxiosError('Network Error', AxiosError.ERR_NETWORK, config)
      // Browsers set these themselves and complain about anybody else's.
      config.headers.delete(['User-Agent', 'Referer'])
      return getAdapter('xhr')(config)
    }),
}
