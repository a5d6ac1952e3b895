import { useLocalSearchParams, useNavigation } from 'expo-router'

type TabParams = { id?: string; reload?: string }

/** What a link or a finished flow tells the tab. Each parameter is meant for once, and cleared when it is used. */
export function useTabParams() {
  const { id, reload } = useLocalSearchParams<TabParams>()
  const navigation = useNavigation<{ setParams: (params: TabParams) => void }>()
  return {
    id,
    reload: reload === 'true',
    clear: (name: keyof TabParams) => navigation.setParams({ [name]: undefined }),
  }
}
