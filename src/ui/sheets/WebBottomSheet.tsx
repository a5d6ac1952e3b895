/*
 * Puts the sheet's content into the web modal and lays a close button over its top corner.
 * Visibility belongs to the caller: the modal and the button both get the same `hide`, and nothing
 * is stored here.
 */
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'

import { useLocale } from '@/i18n/useLocale'
import { UiModalWeb } from '@/ui/alerts/UiModalWeb'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { Icon } from '@/ui/icons/Icon'

interface WebBottomSheetProps {
  visible: boolean
  hide: () => void
  children?: ReactNode
}

/** The web build shows the content of a sheet in a box in the middle of the page. */
export function WebBottomSheet({ visible, hide, children }: WebBottomSheetProps) {
  const { t } = useLocale()

  return (
    <UiModalWeb visible={visible} hide={hide} width="auto">
      {children}
      <UiTouchable
        role="button"
        aria-label={t('settings-screen.delete-account.error-alert.close')}
        hitSlop={10}
        onPress={hide}
        style={styles.close}
      >
        <Icon name="x" size={16} color="text" />
      </UiTouchable>
    </UiModalWeb>
  )
}

/**
 * The button is out of the flow, so it takes no room from the content and can overlap it. `end`
 * rather than `right` lets it change sides in right-to-left layouts.
 */
const styles = StyleSheet.create({
  close: {
    position: 'absolute',
    zIndex: 2,
    top: 16,
    end: 16,
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
