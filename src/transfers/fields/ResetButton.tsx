import { useLocale } from '@/i18n/useLocale'

import { FieldButton } from './FieldButton'

/** Takes an entry of the address book out of the form again. */
export function ResetButton(props: { onPress: () => void; disabled: boolean }) {
  const { t } = useLocale()
  return (
    <FieldButton
      {...props}
      icon="x"
      label={t('address-book.address-details.delete-address.button')}
      testID="address-reset-button"
    />
  )
}
