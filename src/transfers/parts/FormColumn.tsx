import { type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { useScreenBottomOffset } from '@/ui/layout/screenOffsets'
import { UiScrollViewContainer } from '@/ui/layout/UiScrollViewContainer'

interface FormColumnProps {
  children: ReactNode
  /** Follows the fields while they fit, and stays in sight when they scroll. */
  button?: ReactNode
}

/** Fields and notices, one below the other under the header. */
export function FormColumn({ children, button }: FormColumnProps) {
  const paddingBottom = useScreenBottomOffset()
  return (
    <>
      <UiScrollViewContainer
        withHeaderOffset
        style={button ? styles.aboveButton : undefined}
        contentContainerStyle={button ? styles.closeToButton : styles.whole}
      >
        <View style={styles.column}>{children}</View>
      </UiScrollViewContainer>
      {button && <View style={[styles.button, { paddingBottom }]}>{button}</View>}
    </>
  )
}

const styles = StyleSheet.create({
  aboveButton: { flexGrow: 0, flexShrink: 1 },
  closeToButton: { paddingBottom: 12 },
  whole: { flexGrow: 1 },
  column: { flexGrow: 1, gap: 16, paddingTop: 16 },
  button: { paddingTop: 12 },
})
