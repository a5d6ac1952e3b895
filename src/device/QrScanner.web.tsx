import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, TextInput, View } from 'react-native'

import { onPhoneEvent } from '@/device/preview/events'
import type { QrScannerProps } from '@/device/QrScanner'

/** A dark room: the code is typed in, or comes as the event `scan`. */
export function QrScanner({ onCode, style, ...props }: QrScannerProps) {
  const [text, setText] = useState('')
  const see = useEffectEvent(onCode)
  useEffect(() => onPhoneEvent('scan', (event) => see(event.text)), [])

  return (
    <View style={[style, styles.view]} {...props}>
      <TextInput
        aria-label="QR code"
        placeholder="Type a code and press Enter"
        placeholderTextColor="#9a9a9a"
        value={text}
        onChangeText={setText}
        onSubmitEditing={() => onCode(text)}
        style={styles.field}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  view: { backgroundColor: '#000', justifyContent: 'center', alignItems: 'center' },
  field: {
    width: '80%',
    maxWidth: 320,
    padding: 12,
    borderWidth: 1,
    borderColor: '#555',
    borderRadius: 12,
    color: '#fff',
    textAlign: 'center',
  },
})
