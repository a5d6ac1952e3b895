import { useEffect, useEffectEvent, useState } from 'react'
import Animated, { FadeIn } from 'react-native-reanimated'

import { useMaintenanceEnd } from '@/core/api/useMaintenanceEnd'
import { useLocale } from '@/i18n/useLocale'
import { UiButton } from '@/ui/controls/UiButton'
import { UiSkeleton } from '@/ui/display/UiSkeleton'
import { BottomSheetBlurScrollView } from '@/ui/sheets/BottomSheetBlurScrollView'
import { BottomSheetInner } from '@/ui/sheets/BottomSheetInner'
import { SelectorOptionsList } from '@/ui/sheets/pickers/SelectorOptionsList'
import { UiSelectorField } from '@/ui/sheets/pickers/UiSelectorField'
import { UiText } from '@/ui/text/UiText'
import { motion } from '@/ui/theme/motion'
import { gap24 } from '@/ui/theme/tokens'

import { formatHoursShort } from './formatHours'
import { useStartRequest } from './useStartRequest'
import { enableWhitelisting } from '../data/addressBookActions'
import { useWhitelisting } from '../data/useWhitelisting'

const texts = 'address-book.whitelisting.enable'
const fadeIn = FadeIn.duration(motion.normal)

export function BottomSheetWhitelistingEnable({ onStarted }: { onStarted: (period: number) => void }) {
  const { t } = useLocale()
  const { periods, refreshPeriods } = useWhitelisting()
  const { isRunning, start } = useStartRequest()
  const [chosen, setChosen] = useState<number>()
  const [isListOpen, setIsListOpen] = useState(false)
  const period = chosen ?? periods[0] ?? 0

  const readPeriods = useEffectEvent(refreshPeriods)
  useEffect(() => readPeriods(), [])
  useMaintenanceEnd(refreshPeriods)

  const options = periods.map((hours) => ({
    label: formatHoursShort(hours, t),
    selected: hours === period,
    testID: `whitelisting-period-${hours}`,
    onPress: () => {
      setChosen(hours)
      setIsListOpen(false)
    },
  }))

  return (
    <BottomSheetInner title={t(`${texts}.title`)} titleOffset={16}>
      <BottomSheetBlurScrollView contentContainerStyle={gap24}>
        <UiText tx={`${texts}.description`} center />
        <UiSkeleton loading={periods.length === 0} height={56} borderRadius={8}>
          <Animated.View key={String(isListOpen)} entering={fadeIn}>
            {isListOpen ? (
              <SelectorOptionsList options={options} />
            ) : (
              <UiSelectorField
                label={t(`${texts}.title`)}
                value={period ? formatHoursShort(period, t) : undefined}
                disabled={isRunning}
                onPress={() => setIsListOpen(true)}
                testID="whitelisting-period-selector"
              />
            )}
          </Animated.View>
        </UiSkeleton>
        {!isListOpen && (
          <UiButton
            fullWidth
            disabled={!period}
            loading={isRunning}
            onPress={() => start(enableWhitelisting({ period }), () => onStarted(period))}
            testID="whitelisting-enable-button"
          >
            {`${texts}.action`}
          </UiButton>
        )}
      </BottomSheetBlurScrollView>
    </BottomSheetInner>
  )
}
