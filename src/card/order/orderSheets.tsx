import { useAppDispatch } from '@/core/state'
import { useLocale } from '@/i18n/useLocale'
import { intercomDisplayMessenger } from '@/integrations/support-chat/intercom'
import { BottomSheetInner } from '@/ui/sheets/BottomSheetInner'
import { SuccessSection } from '@/ui/sheets/SuccessSection'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'
import Failed from '@assets/illustrations/card-failed.svg'
import Ready from '@assets/illustrations/card-ready.svg'

export function ConfirmationSuccess() {
  const { t } = useLocale()
  const { hideBottomSheet } = useBottomSheet()
  return (
    <BottomSheetInner>
      <SuccessSection
        picture={<Ready width={216} height={120} aria-hidden />}
        title={t('card.create.confirmation-success.title')}
        text={t('card.create.confirmation-success.description')}
        buttonText={t('card.create.confirmation-success.button')}
        onPress={hideBottomSheet}
      />
    </BottomSheetInner>
  )
}

export function ConfirmationError() {
  const { t } = useLocale()
  const dispatch = useAppDispatch()
  return (
    <BottomSheetInner>
      <SuccessSection
        picture={<Failed width={216} height={120} aria-hidden />}
        title={t('card.create.confirmation-error.title')}
        description={t('card.create.confirmation-error.description')}
        buttonText={t('card.create.confirmation-error.button')}
        onPress={() => intercomDisplayMessenger(dispatch)}
      />
    </BottomSheetInner>
  )
}
