import { create } from 'axios'

import { network } from '@/device/network'

/** The one client that every request goes through. Its default headers are those of the latest API object. */
export const httpClient = create({ adapter: network.adapter })
