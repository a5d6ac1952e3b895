/*
 * Shows one text input whose value is held in React state, below a label.
 */
import { useState } from 'react'
import { Text, TextInput, View } from 'react-native'

export default function Field() {
  const [text, setText] = useState('')
  return (
    <View>
      <Text>Field</Text>
      <TextInput value={text} onChangeText={setText} />
    </View>
  )
}
