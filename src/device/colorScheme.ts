import { Appearance } from 'react-native'

type Colors = 'light' | 'dark'

export interface ColorScheme {
  get(): Colors
  onChange(f: (colors: Colors) => void): () => void
  /** What system dialogs and the keyboard are drawn in; "unspecified": the system's own choice. May throw. */
  override(colors: Colors | 'unspecified'): void
}

export const colorScheme: ColorScheme = {
  get: () => named(Appearance.getColorScheme()),
  onChange(f) {
    const subscription = Appearance.addChangeListener((change) => f(named(change.colorScheme)))
    return () => subscription.remove()
  },
  override: (colors) => Appearance.setColorScheme(colors),
}

function named(colors: string | null | undefined): Colors {
  return colors === 'dark' ? 'dark' : 'light'
}
