import { StyleSheet, View } from 'react-native'

import { useLocale } from '@/i18n/useLocale'
import { biometricTypeName, type BiometricType } from '@/session/biometrics'
import { UiButton } from '@/ui/controls/UiButton'
import { UiRow } from '@/ui/layout/UiRow'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { UiText } from '@/ui/text/UiText'

import { BiometricIcon } from './BiometricIcon'

interface BiometricOfferProps {
  biometricType: BiometricType
  onTurnOn: () => Promise<void>
  onDecline: () => void
}

/** Offers to lock the app from now on. */
export function BiometricOffer({ biometricType, onTurnOn, onDecline }: BiometricOfferProps) {
  const { t } = useLocale()
  const name = { type: biometricTypeName(biometricType, t) }
  return (
    <View style={styles.screen} testID="biometric-offer">
      <View style={styles.words}>
        <BiometricIcon type={biometricType} size={64} color="link" />
        <UiRow column offset={12}>
          <UiText tx="biometric.modal.title" txOptions={name} size={24} font="medium" center role="heading" />
          <UiText tx="biometric.modal.description" txOptions={name} center />
        </UiRow>
      </View>
      <UiScreenContainer.ContentRow column offset={12}>
        <UiButton fullWidth txOptions={name} onPress={onTurnOn} testID="biometric-offer-button-setup">
          biometric.modal.buttons.setup
        </UiButton>
        <UiButton type="secondary" fullWidth onPress={onDecline} testID="biometric-offer-button-not-now">
          biometric.modal.buttons.not-now
        </UiButton>
      </UiScreenContainer.ContentRow>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, paddingHorizontal: 16, paddingBottom: 16 },
  words: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, paddingHorizontal: 8 },
})
