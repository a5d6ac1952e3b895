import { useLocalSearchParams } from 'expo-router'
import { useEffect } from 'react'

import { routeText } from '@/core/routeText'
import { navigateToEarn } from '@/shell/navigation'

/** The code stands in the page's title, where a link must not put words of its own. */
const ASSET_CODE = /^[A-Za-z0-9]{1,12}$/

/** The route parameter that says what a page is about. Without it the page gives way to the earn tab. */
export function useSubject(name: 'id' | 'tariffId' | 'asset'): string | undefined {
  const text = routeText(useLocalSearchParams()[name])
  const subject = name === 'asset' && !ASSET_CODE.test(text ?? '') ? undefined : text
  useEffect(() => {
    if (subject === undefined) navigateToEarn({ replace: true })
  }, [subject])
  return subject
}
