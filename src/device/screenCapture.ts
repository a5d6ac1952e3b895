import { allowScreenCaptureAsync, preventScreenCaptureAsync } from 'expo-screen-capture'

/** Screenshots are blocked while any key is. */
export interface ScreenCapture {
  prevent(key: string): Promise<void>
  allow(key: string): Promise<void>
}

export const screenCapture: ScreenCapture = {
  prevent: preventScreenCaptureAsync,
  allow: allowScreenCaptureAsync,
}
