import { useEffect, useEffectEvent } from 'react'
import { Modal, type ModalProps } from 'react-native'

import { backButton } from '@/device/backButton'
import { outOfReach } from '@/device/outOfReach'

interface ScreenModalProps extends Pick<
  ModalProps,
  'visible' | 'transparent' | 'animationType' | 'children'
> {
  onRequestClose: () => void
}

/** A window of its own over the whole screen, which the back button closes. */
export function ScreenModal({ visible = true, onRequestClose, ...props }: ScreenModalProps) {
  // On a phone the window hears the button by itself. In the preview the screen beneath it would.
  const closeOnBack = useEffectEvent(() => {
    onRequestClose()
    return true
  })
  useEffect(() => (visible ? backButton.onPress(() => closeOnBack()) : undefined), [visible])

  return (
    <Modal
      {...props}
      // A browser goes on drawing it until it has left the screen.
      {...outOfReach(!visible)}
      statusBarTranslucent
      navigationBarTranslucent
      visible={visible}
      onRequestClose={onRequestClose}
    />
  )
}
