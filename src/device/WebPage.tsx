import type { ViewProps } from 'react-native'
import { WebView } from 'react-native-webview'

export interface WebPageProps extends ViewProps {
  /** The text of the page, made by the app. */
  html: string
  /** Whether a link or a script in it may lead there. */
  mayOpen: (address: string) => boolean
}

/** Shows a page, with a spinner until it has loaded. */
export function WebPage({ html, mayOpen, ...props }: WebPageProps) {
  return (
    <WebView
      source={{ html }}
      startInLoadingState
      scalesPageToFit
      cacheEnabled={false}
      incognito
      // What is not on its list the library hands to the phone, which opens other apps without a question; so does
      // the system with what a page opens in a window of its own.
      originWhitelist={['*']}
      setSupportMultipleWindows={false}
      onShouldStartLoadWithRequest={({ url }) => url.startsWith('about:') || mayOpen(url)}
      {...props}
    />
  )
}
