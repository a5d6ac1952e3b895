/*
 * Asks the system for the camera permission and reduces the answer to whether it is granted.
 */
import { Camera as ExpoCamera } from 'expo-camera'

export interface Camera {
  requestPermission(): Promise<boolean>
}

export const camera: Camera = {
  requestPermission: async () => (await ExpoCamera.requestCameraPermissionsAsync()).granted,
}
