import { useEffect, useRef, useState } from 'react'
import { Modal, StyleSheet, View } from 'react-native'

import { useAppSelector } from '@/core/state'
import { Loading } from '@/ui/controls/Loading'
import { UiText } from '@/ui/text/UiText'
import { useTheme } from '@/ui/theme/useTheme'
import Mark from '@assets/brand/mark.svg'

import { ModalStoreUpdate } from './ModalStoreUpdate'
import { checkUpdates } from './otaUpdate'
import { checkStoreUpdate } from './storeUpdate'

/**
 * Keeps the app up to date. The first check holds the app back for a moment, so that a restart takes nothing
 * out of the user's hands.
 */
export function UpdateApp() {
  const [firstCheck, setFirstCheck] = useState<'pending' | 'downloading' | 'done'>('pending')
  const [storeUpdate, setStoreUpdate] = useState(false)
  const sessionChecked = useAppSelector((state) => !state.authStore.isLoading)
  const started = useRef(false)

  useEffect(() => {
    async function check() {
      const restarting = await checkUpdates(() => setFirstCheck('downloading')).catch(() => false)
      if (restarting) return
      setFirstCheck('done')
      setStoreUpdate(await checkStoreUpdate())
    }
    if (!sessionChecked || started.current) return
    started.current = true
    void check()
  }, [sessionChecked])

  return (
    <>
      <Modal
        visible={sessionChecked && firstCheck !== 'done'}
        animationType="none"
        transparent
        statusBarTranslucent
        navigationBarTranslucent
      >
        {firstCheck === 'downloading' && <Downloading />}
      </Modal>
      <ModalStoreUpdate visible={storeUpdate} onDismiss={() => setStoreUpdate(false)} />
    </>
  )
}

function Downloading() {
  const { colors } = useTheme()
  return (
    <Loading loaderSize={30} containerStyle={{ backgroundColor: colors.authBackground, gap: 24 }}>
      <View style={styles.notice}>
        <Mark width={100} height={100} color={colors.text} aria-hidden />
        <UiText tx="ota-update.loading-message" size={18} font="medium" center aria-live="polite" />
      </View>
    </Loading>
  )
}

const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: 24, paddingHorizontal: 24 },
})
