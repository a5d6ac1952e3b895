import type { ViewProps } from 'react-native'
import { WebView } from 'react-native-webview'

export interface WebPageProps extends ViewProps {
  /** The text of the page, made by the app. */
  html: string
}

/** Shows a page, with a spinner until it has loaded. */
export function WebPage({ html, ...props }: WebPageProps) {
  return (
    <WebView
      source={{ html }}
      startInLoadingState
      scalesPageToFit
      cacheEnabled={false}
      incognito
      {...props}
    />
  )
}
