/*
 * Draws a rounded box with a title and a switch on one line and, if one is given, a smaller
 * description below. The switch's props pass straight through, so its state stays with the caller.
 */
import { StyleSheet, View } from 'react-native'

import type { MessageKey } from '@/i18n/i18n'
import { useLocale } from '@/i18n/useLocale'
import { UiSwitch, type UiSwitchProps } from '@/ui/choices/UiSwitch'
import { UiText } from '@/ui/text/UiText'
import type { ColorRole } from '@/ui/theme/theme'
import { borderRadiusItem, flex1 } from '@/ui/theme/tokens'
import { useTheme } from '@/ui/theme/useTheme'

import { Beside } from './Beside'

/**
 * The label can't be passed in, because the switch is named by the translated title: what a screen
 * reader says then matches the text beside it.
 */
interface AutoRenewalProps extends Omit<UiSwitchProps, 'aria-label'> {
  title: MessageKey
  description?: MessageKey
  background: ColorRole
}

/** The choice whether a fixed deposit begins a new term when it matures. */
export function AutoRenewal({ title, description, background, ...choice }: AutoRenewalProps) {
  const { t } = useLocale()
  const { colors } = useTheme()
  return (
    <View style={[borderRadiusItem.styles, styles.box, { backgroundColor: colors[background] }]}>
      <Beside gap={8}>
        <UiText tx={title} font="medium" style={flex1} />
        <UiSwitch aria-label={t(title)} {...choice} />
      </Beside>
      {description && <UiText tx={description} size={12} />}
    </View>
  )
}

const styles = StyleSheet.create({ box: { gap: 8, padding: 12 } })
