import { useLocalSearchParams } from 'expo-router'
import { useEffect } from 'react'

import { routeAsset, routeText } from '@/core/links/routeText'
import { navigateToEarn } from '@/shell/navigation'

/** The route parameter that says what a page is about. Without it the page gives way to the earn tab. */
export function useSubject(name: 'id' | 'tariffId' | 'asset'): string | undefined {
  const parameter = useLocalSearchParams()[name]
  const subject = name === 'asset' ? routeAsset(parameter) : routeText(parameter)
  useEffect(() => {
    if (subject === undefined) navigateToEarn({ replace: true })
  }, [subject])
  return subject
}
