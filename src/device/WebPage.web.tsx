/*
 * Draws the page's text in an iframe that fills a View, which takes the remaining props.
 */
import { View } from 'react-native'

import type { WebPageProps } from '@/device/WebPage'

export function WebPage({ html, mayOpen, ...props }: WebPageProps) {
  return (
    <View {...props}>
      <iframe srcDoc={html} title="Page" style={{ flex: 1, width: '100%', border: 0 }} />
    </View>
  )
}
