/*
 * Requests the sandbox's remote values through the app's own network adapter; a failed request
 * rejects to the caller.
 */
import axios from 'axios'

import { buildConfig } from '@/device/buildConfig'
import { network } from '@/device/network'

import type { RemoteValues } from './remoteConfigOver'

/** The remote configuration of the sandbox server. */
export async function fetchSandboxValues(timeout: number): Promise<RemoteValues> {
  // Without an api url only the path remains: "/sandbox/remote-configuration".
  const address = `${String(buildConfig.extra().api?.url ?? '')}/sandbox/remote-configuration`
  const { data } = await axios.get<RemoteValues>(address, { adapter: network.adapter, timeout })
  return data
}
