import { useAppSelector } from '@/core/state'

/** Which features are switched on. `isLoaded` is false until flags and settings have both been read. */
export function useFeatureFlags() {
  const { flags, isLoaded } = useAppSelector((state) => state.featureFlags)
  const settingsLoaded = useAppSelector((state) => state.settings.isLoaded)
  return { ...flags, isLoaded: isLoaded && settingsLoaded }
}
