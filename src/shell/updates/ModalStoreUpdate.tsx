/*
 * Shows a full-screen card that offers a store update, with one button to skip it and one to go to
 * the store. It holds no state: the parent mounts it and takes it away in onDismiss. Skip and the
 * modal's own close request both end there, while the update button calls openStore alone and
 * leaves the modal mounted.
 */
import { ScrollView, StyleSheet, View } from 'react-native'

import { LabelGroup } from '@/ui/controls/LabelGroup'
import { UiButton } from '@/ui/controls/UiButton'
import { ScreenModal } from '@/ui/layout/ScreenModal'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { UiText } from '@/ui/text/UiText'
import { flex1 } from '@/ui/theme/tokens'
import { useTheme } from '@/ui/theme/useTheme'
import AppUpdate from '@assets/illustrations/app-update.svg'

import { openStore } from './storeUpdate'

/** Sends users to the store for a newer build. It stays up behind the store, so that nobody forgets. */
export function ModalStoreUpdate({ onDismiss }: { onDismiss: () => void }) {
  const { colors } = useTheme()
  // Android's back button arrives as onRequestClose, so going back counts as skipping.
  return (
    <ScreenModal animationType="none" onRequestClose={onDismiss}>
      <UiScreenContainer safeArea backgroundColor={colors.authBackground} testID="store-update">
        <ScrollView contentContainerStyle={styles.page} bounces={false}>
          <View style={[styles.card, { backgroundColor: colors.itemColor }]}>
            <AppUpdate width={216} height={120} aria-hidden />
            <View style={styles.words}>
              <UiText tx="update.title" size={20} font="medium" center role="heading" />
              <UiText tx="update.description" center />
            </View>
            <LabelGroup>
              <View style={styles.buttons}>
                <UiButton type="secondary" haptic onPress={onDismiss}>
                  update.skip
                </UiButton>
                <View style={flex1}>
                  <UiButton fullWidth haptic onPress={openStore}>
                    update.update-now
                  </UiButton>
                </View>
              </View>
            </LabelGroup>
          </View>
        </ScrollView>
      </UiScreenContainer>
    </ScreenModal>
  )
}

/**
 * flexGrow lets the page fill the scroll view, so a short card sits in the middle, while one
 * taller than the screen scrolls. In the buttons row only the update button has a flex1 wrapper,
 * so it takes the width that skip leaves.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'center', padding: 8 },
  card: {
    alignItems: 'center',
    gap: 24,
    paddingTop: 32,
    paddingHorizontal: 12,
    paddingBottom: 12,
    borderRadius: 16,
  },
  words: { gap: 8, paddingHorizontal: 4 },
  buttons: { flexDirection: 'row', gap: 12, alignSelf: 'stretch' },
})
