import type { AxiosAdapter } from 'axios'

export interface Network {
  /**
   * What carries the app's requests; undefined: axios' own. A lost connection fails with the message "Network Error",
   * a time-out with the code "ECONNABORTED".
   */
  adapter: AxiosAdapter | undefined
}

export const network: Network = { adapter: undefined }
