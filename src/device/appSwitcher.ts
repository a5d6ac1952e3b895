import { requireNativeModule } from 'expo'

export interface AppSwitcher {
  /** Whether the app's content stays out of the picture that the system takes when the user leaves. */
  setHidden(hidden: boolean): Promise<void>
}

interface AppSwitcherModule {
  setHiddenAsync(hidden: boolean): Promise<void>
}

export const appSwitcher: AppSwitcher = {
  setHidden: async (hidden) => requireNativeModule<AppSwitcherModule>('AppSwitcher').setHiddenAsync(hidden),
}
