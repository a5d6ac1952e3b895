import { Children, Fragment, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import type { MessageKey } from '@/i18n/i18n'
import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'

import { ListSeparatorComponent } from '../lists/ListSeparatorComponent'
import { UiText } from '../text/UiText'
import type { Color } from '../theme/theme'

interface DetailLineProps {
  label: MessageKey
  /** Stands behind the label. */
  info?: ReactNode
  /** The value: a text, or something of its own. */
  children: ReactNode
  /** Keeps the label on the first line of a value that has two. */
  alignTop?: boolean
}

/** A label and its value. The label wraps to make room: a value is never cut. */
export function DetailLine({ label, info, children, alignTop = false }: DetailLineProps) {
  return (
    // For the screen reader one stop, not two.
    <View accessible style={[styles.line, alignTop && styles.top]}>
      <View style={styles.label}>
        <UiText tx={label} style={styles.shrink} />
        {info}
      </View>
      {typeof children === 'string' ? (
        <AmpBlockView style={styles.shrink}>
          <UiText font="medium" right>
            {children}
          </UiText>
        </AmpBlockView>
      ) : (
        children
      )}
    </View>
  )
}

/** Sets its children apart by lines: `background` on the ground of a page, `inputsBorder` on cards and sheets. */
export function DetailLines({ color = 'background', children }: { color?: Color; children: ReactNode }) {
  return (
    <View style={styles.lines}>
      {Children.toArray(children).map((line, index) => (
        <Fragment key={index}>
          {index > 0 && <ListSeparatorComponent color={color} />}
          {line}
        </Fragment>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  lines: { gap: 12 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  top: { alignItems: 'flex-start' },
  label: { flex: 1, minWidth: '30%', flexDirection: 'row', alignItems: 'center', gap: 4 },
  shrink: { flexShrink: 1 },
})
