import { BackHandler } from 'react-native'

export interface BackButton {
  /** `f` says whether it has dealt with the press; who came last is asked first. */
  onPress(f: () => boolean): () => void
}

export const backButton: BackButton = {
  onPress(f) {
    const subscription = BackHandler.addEventListener('hardwareBackPress', f)
    return () => subscription.remove()
  },
}
