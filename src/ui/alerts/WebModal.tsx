import { StyleSheet, View } from 'react-native'

import { useLocale } from '@/i18n/useLocale'
import { UiButton } from '@/ui/controls/UiButton'
import { UiText } from '@/ui/text/UiText'
import { useTheme } from '@/ui/theme/useTheme'

import type { AlertButton } from './safeAlert'
import { UiModalWeb } from './UiModalWeb'
import { useAlert } from './useAlert'

/** An alert inside the page. */
export function WebModal() {
  const { t } = useLocale()
  const { colors } = useTheme()
  const { alertData, isVisible, hideAlert } = useAlert()
  if (!alertData) return null

  const { title, message, buttons, options } = alertData
  const choices: readonly AlertButton[] = buttons ?? [{ text: t('alert.ok'), style: 'default' }]

  return (
    <UiModalWeb visible={isVisible} hide={hideAlert} withClosingOverlay={options?.cancelable !== false}>
      <View style={styles.texts}>
        {title ? (
          <UiText size={16} center>
            {title}
          </UiText>
        ) : null}
        {message ? <UiText center>{message}</UiText> : null}
      </View>
      <View style={styles.buttons}>
        {choices.map(({ text, style, onPress }, index) => (
          <View key={`alert-button-${index}`} style={styles.button}>
            <UiButton
              type="secondary"
              fullWidth
              backgroundColor={colors.background}
              pressedBackgroundColor={colors.background}
              onPress={() => {
                // First, so that the action may raise the next alert.
                hideAlert()
                return onPress?.()
              }}
            >
              <UiText
                color={style === 'destructive' ? 'textError' : 'text'}
                font={style === 'cancel' ? 'medium' : 'regular'}
              >
                {text}
              </UiText>
            </UiButton>
          </View>
        ))}
      </View>
    </UiModalWeb>
  )
}

const styles = StyleSheet.create({
  texts: { gap: 8, paddingVertical: 24, paddingHorizontal: 16 },
  buttons: { flexDirection: 'row' },
  button: { flex: 1 },
})
