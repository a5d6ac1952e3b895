import { useLocale } from '@/i18n/useLocale'

import { FieldButton } from './FieldButton'

export function AddressBookButton(props: { onPress: () => void; disabled: boolean }) {
  const { t } = useLocale()
  return (
    <FieldButton
      {...props}
      icon="book-user"
      label={t('address-selector.bottom-sheet.title')}
      testID="address-book-button"
    />
  )
}
