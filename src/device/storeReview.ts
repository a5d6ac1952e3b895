import { isAvailableAsync, requestReview } from 'expo-store-review'

export interface StoreReview {
  isAvailable(): Promise<boolean>
  request(): Promise<void>
}

export const storeReview: StoreReview = { isAvailable: isAvailableAsync, request: requestReview }
