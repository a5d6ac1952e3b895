import { DateTimePickerAndroid } from '@react-native-community/datetimepicker'
import type { ColorValue } from 'react-native'

/** All dates are midnights in UTC. */
interface DateQuestion {
  value: Date
  minimum?: Date
  maximum?: Date
  /** Of the dialog's buttons. */
  color: ColorValue
}

export type PickDate = (question: DateQuestion) => Promise<Date | null>

/** Opens the phone's date dialog; null: dismissed. */
export const pickDate: PickDate = ({ value, minimum, maximum, color }) =>
  new Promise((resolve, reject) => {
    DateTimePickerAndroid.open({
      mode: 'date',
      value,
      minimumDate: minimum,
      maximumDate: maximum,
      timeZoneName: 'UTC',
      positiveButton: { textColor: color },
      negativeButton: { textColor: color },
      onValueChange: (_, date) => resolve(new Date(date.setUTCHours(0, 0, 0, 0))),
      onDismiss: () => resolve(null),
      onError: reject,
    })
  })
