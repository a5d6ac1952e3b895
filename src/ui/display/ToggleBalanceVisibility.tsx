import { StyleSheet } from 'react-native'

import { setHiddenBalances } from '@/core/applicationSlice'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { useLocale } from '@/i18n/useLocale'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { UiEyeIcon } from '@/ui/inputs/UiEyeIcon'

/** Hides or shows every amount of the app at once. */
export function ToggleBalanceVisibility({ onPress }: { onPress?: () => void }) {
  const { t } = useLocale()
  const dispatch = useAppDispatch()
  const hidden = useAppSelector((state) => state.applicationStore.hiddenBalances)

  return (
    <UiTouchable
      role="switch"
      aria-label={t('exchange-screen.form.available-balance')}
      aria-checked={!hidden}
      hitSlop={14}
      onPress={() => {
        dispatch(setHiddenBalances(!hidden))
        onPress?.()
      }}
      style={styles.centred}
    >
      <UiEyeIcon open={!hidden} size={16} color="primary" />
    </UiTouchable>
  )
}

const styles = StyleSheet.create({ centred: { alignItems: 'center', justifyContent: 'center' } })
