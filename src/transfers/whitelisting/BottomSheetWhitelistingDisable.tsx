import { View } from 'react-native'

import { useLocale } from '@/i18n/useLocale'
import { UiButton } from '@/ui/controls/UiButton'
import { BottomSheetInner } from '@/ui/sheets/BottomSheetInner'
import { UiText } from '@/ui/text/UiText'
import { gap24 } from '@/ui/theme/tokens'

import { useStartRequest } from './useStartRequest'
import { disableWhitelisting } from '../data/addressBookActions'

const texts = 'address-book.whitelisting.disable'

export function BottomSheetWhitelistingDisable({ onStarted }: { onStarted: () => void }) {
  const { t } = useLocale()
  const { isRunning, start } = useStartRequest()

  return (
    <BottomSheetInner title={t(`${texts}.title`)} titleOffset={16}>
      <View style={gap24}>
        <UiText tx={`${texts}.description`} center />
        <UiButton
          fullWidth
          loading={isRunning}
          onPress={() => start(disableWhitelisting(), onStarted)}
          testID="whitelisting-disable-button"
        >
          {`${texts}.action`}
        </UiButton>
      </View>
    </BottomSheetInner>
  )
}
