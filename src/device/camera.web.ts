/*
 * Puts the camera question, with the text the user reads, to the preview's own requestPermission
 * by way of call.
 */
import type { Camera } from '@/device/camera'
import { call } from '@/device/preview/call'
import { requestPermission } from '@/device/preview/permission'

export const camera: Camera = {
  requestPermission: () =>
    call('camera', 'requestPermission', [], () =>
      requestPermission('camera', 'camera', 'Allow Velmo to take pictures and record video?'),
    ),
}
