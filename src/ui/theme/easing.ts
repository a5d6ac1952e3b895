import { Easing } from 'react-native-reanimated'

export const easing = Easing.bezier(0.4, 0, 0.2, 1)
