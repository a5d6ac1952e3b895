/*
 * Renders a single line of text and holds no state.
 */
import { Text } from 'react-native'

export default function Floor() {
  return <Text>Floor</Text>
}
