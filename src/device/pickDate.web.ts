import type { PickDate } from '@/device/pickDate'
import { call } from '@/device/preview/call'
import { ask } from '@/device/preview/dialogs'

export const pickDate: PickDate = ({ value, minimum, maximum, color }) =>
  call('pickDate', 'pickDate', [{ value, minimum, maximum, color }], async () => {
    const dates = { min: minimum && day(minimum), max: maximum && day(maximum) }
    const choices = ['OK', 'Cancel']
    const question = { service: 'pickDate', title: 'Choose a date', choices, dismiss: 'Cancel', dates }
    const { choice, text } = await ask({ ...question, text: day(value) })
    if (choice !== 'OK') return null
    const picked = new Date(`${text}T00:00:00Z`)
    if (Number.isNaN(picked.getTime())) return null
    // The phone's dialog offers no day outside the bounds.
    if (minimum && picked < minimum) return minimum
    if (maximum && picked > maximum) return maximum
    return picked
  })

function day(date: Date) {
  return date.toISOString().slice(0, 10)
}
