import { StyleSheet, useWindowDimensions } from 'react-native'

/** For an address beside the buttons of its field: on a narrow phone it is smaller, so that its end is in sight. */
export function useFittingText() {
  const { width } = useWindowDimensions()
  return width <= 360 && styles.small
}

const styles = StyleSheet.create({ small: { fontSize: 14 } })
