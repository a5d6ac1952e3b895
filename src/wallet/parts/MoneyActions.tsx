import { StyleSheet, View } from 'react-native'

import { useLocale } from '@/i18n/useLocale'
import { LabelGroup } from '@/ui/controls/LabelGroup'
import { UiButton, type UiButtonProps } from '@/ui/controls/UiButton'
import { Icon } from '@/ui/icons/Icon'

type Action = Pick<UiButtonProps, 'onPress' | 'disabled' | 'testID'>

interface MoneyActionsProps extends Record<'deposit' | 'exchange' | 'withdrawal', Action> {
  texts: 'wallet-screen' | 'asset-screen'
  haptic?: boolean
}

/** The three buttons under a balance. */
export function MoneyActions({ texts, haptic, deposit, exchange, withdrawal }: MoneyActionsProps) {
  const { t } = useLocale()

  return (
    <LabelGroup>
      <View style={styles.line}>
        <UiButton
          {...deposit}
          haptic={haptic}
          leftIcon={<Icon name="arrow-down-left" size={20} color="lightText" />}
          style={styles.wide}
        >
          {t(`${texts}.buttons.deposit`)}
        </UiButton>
        <UiButton
          {...exchange}
          haptic={haptic}
          type="secondary"
          leftIcon={<Icon name="exchange" size={20} color="text" />}
          style={styles.wide}
        >
          {t(`${texts}.buttons.exchange`)}
        </UiButton>
        <UiButton
          {...withdrawal}
          haptic={haptic}
          circle
          type="secondary"
          aria-label={t('withdrawal-screen.buttons.withdraw')}
        >
          <Icon name="arrow-up-right" size={20} color="text" />
        </UiButton>
      </View>
    </LabelGroup>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 8, paddingHorizontal: 8, paddingBottom: 24 },
  wide: { flex: 1, paddingHorizontal: 12 },
})
