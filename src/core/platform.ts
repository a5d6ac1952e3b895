import { buildConfig } from '@/device/buildConfig'
import { deviceInfo } from '@/device/deviceInfo'

const platform = buildConfig.extra().platform ?? 'android'

export const isAndroid = platform === 'android'
export const isIos = platform === 'ios'
/** Means a web site of its own, which nothing builds. It is false in the browser preview, which is the phone's app. */
export const isWeb = platform === 'web'
export const isMobile = isAndroid || isIos

const modelName = deviceInfo.model || deviceInfo.brand

/** The model with its brand in front, unless the model names the brand already. */
export function modelDevice(): string {
  const { brand } = deviceInfo
  return modelName.toLowerCase().includes(brand.toLowerCase()) ? modelName : `${brand} ${modelName}`
}

/** How this device introduces itself to the service. */
export const UserAgent = `Velmo/${deviceInfo.appVersion} Android/${deviceInfo.systemVersion} (${modelDevice()})`

export function deviceInfoForSentry() {
  return {
    modelDevice: modelDevice(),
    osVersion: deviceInfo.systemVersion,
    appVersion: deviceInfo.appVersion,
    deviceName: modelName,
  }
}

export function deviceInfoForAppsFlyer() {
  return {
    os_name: deviceInfo.systemName,
    os_version: deviceInfo.systemVersion,
    device_name: modelName,
    device_brand: deviceInfo.brand,
    device_model: modelDevice(),
  }
}

export function delay(milliseconds: number): Promise<void> {
  return new Promise((resolve) => setTimeout(resolve, milliseconds))
}

/** Waits for something that the app can do without, but not for ever: some services never answer. */
export async function waitAtMost(milliseconds: number, work: Promise<unknown>): Promise<void> {
  let timer: ReturnType<typeof setTimeout> | undefined
  const timeIsUp = new Promise<void>((resolve) => {
    timer = setTimeout(resolve, milliseconds)
  })
  try {
    await Promise.race([work, timeIsUp])
  } finally {
    clearTimeout(timer)
  }
}
