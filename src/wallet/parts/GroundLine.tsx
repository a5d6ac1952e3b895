import { View } from 'react-native'

import { ListSeparatorComponent } from '@/ui/lists/ListSeparatorComponent'

/** Between two rows that stand on the ground itself, with `space` above and below it. */
export function GroundLine({ space }: { space: number }) {
  return (
    <View style={{ paddingVertical: space }}>
      <ListSeparatorComponent color="background" />
    </View>
  )
}
