import type { ReactNode } from 'react'
import { View } from 'react-native'

import { useLocale } from '@/i18n/useLocale'
import { UiButton } from '@/ui/controls/UiButton'
import { Icon } from '@/ui/icons/Icon'
import { flex1 } from '@/ui/theme/tokens'
import { useTheme } from '@/ui/theme/useTheme'

/** The `buttons` of an introduction that has more to explain: its own, and the way to how it all works. */
export function ZeroStateButtonsRow({
  children,
  onHelpPress,
}: {
  children: ReactNode
  onHelpPress: () => void
}) {
  const { t } = useLocale()
  const { colors } = useTheme()
  return (
    <>
      <View style={flex1}>{children}</View>
      <UiButton
        type="secondary"
        circle
        haptic
        aria-label={t('earn.how-it-works.title')}
        backgroundColor={colors.zeroStateInfoButtonBackground}
        pressedBackgroundColor={colors.zeroStateInfoButtonBackground}
        onPress={onHelpPress}
      >
        <Icon name="info" size={16} color="zeroStateInfoButtonIcon" />
      </UiButton>
    </>
  )
}
