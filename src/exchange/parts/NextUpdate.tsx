import { useAppSelector } from '@/core/state'
import { UiText } from '@/ui/text/UiText'
import { tabularFigures } from '@/ui/theme/tokens'

/** The countdown to the next quote: the one text that is drawn again every second. */
export function NextUpdate(look: { size?: number; center?: boolean }) {
  const count = useAppSelector((state) => state.exchangeStore.seconds)

  return (
    <UiText
      {...look}
      tx="exchange-screen.form.next-update"
      txOptions={{ count }}
      color="textGray"
      style={tabularFigures}
    />
  )
}
