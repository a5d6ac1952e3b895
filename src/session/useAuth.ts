import { useAppSelector } from '@/core/state'

/** The account as the app knows it, and what most screens ask of it. */
export function useAuth() {
  const store = useAppSelector((state) => state.authStore)
  return {
    store,
    isVerified: store.verificationStatus === 'verified',
    isTfaEnabled: store.tfa !== null && store.tfa !== 'disabled',
  }
}
