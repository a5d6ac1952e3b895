import { Fragment } from 'react'
import { StyleSheet, View } from 'react-native'

import { UiTouchable } from '@/ui/controls/UiTouchable'
import { Icon } from '@/ui/icons/Icon'
import { UiText } from '@/ui/text/UiText'

import { ListSeparatorComponent } from '../../lists/ListSeparatorComponent'

export interface SelectorOption {
  label: string
  selected: boolean
  testID: string
  onPress: () => void
}

/** The rows of a choice, the chosen one with a check mark. They close nothing themselves. */
export function SelectorOptionsList({ options }: { options: readonly SelectorOption[] }) {
  return (
    <View>
      {options.map(({ label, selected, testID, onPress }, index) => (
        <Fragment key={testID}>
          {index > 0 && <ListSeparatorComponent color="inputsBorder" inset={12} />}
          <UiTouchable
            role="button"
            aria-selected={selected}
            testID={testID}
            onPress={onPress}
            style={styles.row}
          >
            <UiText style={styles.label}>{label}</UiText>
            {selected && <Icon name="check" size={16} color="text" />}
          </UiTouchable>
        </Fragment>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 18, paddingHorizontal: 12 },
  label: { flex: 1 },
})
