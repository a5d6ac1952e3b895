import type { Store } from '@reduxjs/toolkit'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'

import { AlertProvider } from '@/ui/alerts/AlertProvider'
import { NotificationsProvider } from '@/ui/feedback/NotificationsProvider'

/** The wrapper for a hook that sends requests: the store, and what tells how they have ended. For tests. */
export const withStore = (store: Store) =>
  function Surroundings({ children }: { children: ReactNode }) {
    return (
      <Provider store={store}>
        <AlertProvider>
          <NotificationsProvider>{children}</NotificationsProvider>
        </AlertProvider>
      </Provider>
    )
  }
