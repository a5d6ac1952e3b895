/*
 * Runs one update check per mount, once the session is known: first over the air, then in the
 * store. The firstCheck state drives the Modal, which covers the app until the first of these is
 * done and shows Downloading only when a download begins. A failed over-the-air check counts as no
 * restart, so the app opens anyway.
 */
import { useEffect, useRef, useState } from 'react'
import { Modal } from 'react-native'

import { useAppSelector } from '@/core/state'

import { Downloading } from './Downloading'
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
      // firstCheck is left as it is, so the Modal covers the app until the restart.
      if (restarting) return
      setFirstCheck('done')
      setStoreUpdate(await checkStoreUpdate())
    }
    // The ref keeps a later change of isLoading from starting a second check.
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
      {storeUpdate && <ModalStoreUpdate onDismiss={() => setStoreUpdate(false)} />}
    </>
  )
}
