/*
 * Shows the account block of the settings page: who is signed in, and rows for email, account
 * type, verification and statements. The auth store supplies the data, and the verification status
 * picks one of two forms. An unverified or rejected account gets a notice with a button; otherwise
 * there is a verification row with a status label. The parent supplies the function that starts
 * verification, and both forms use it.
 */
import { View, StyleSheet } from 'react-native'

import { getInitials } from '@/core/text/text'
import { useLocale } from '@/i18n/useLocale'
import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import type { VerificationStatus } from '@/session/accountRecord'
import { useAuth } from '@/session/useAuth'
import { UiAvatar } from '@/shell/headers/UiAvatar'
import {
  navigateToSettingsEmail,
  navigateToSettingsAccountType,
  navigateToSettingsStatements,
} from '@/shell/navigation'
import { UiButton } from '@/ui/controls/UiButton'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { UiStatus } from '@/ui/display/UiStatus'
import { useClipboard } from '@/ui/feedback/useClipboard'
import { Icon } from '@/ui/icons/Icon'
import { UiRow } from '@/ui/layout/UiRow'
import { UiMenuItem } from '@/ui/lists/UiMenuItem'
import { UiSectionTitle } from '@/ui/lists/UiSectionTitle'
import { UiText } from '@/ui/text/UiText'
import { flexShrink1, borderRadiusItems } from '@/ui/theme/tokens'
import { useTheme } from '@/ui/theme/useTheme'

export function ProfileAccountInformation({ onGetVerified }: { onGetVerified: () => unknown }) {
  const { t } = useLocale()
  const { colors } = useTheme()
  const { store, isVerified } = useAuth()
  const { accountType, verificationStatus } = store
  // Decides between the notice and the verification row, which never appear together. With
  // 'pending' this is false, so the row is shown and still starts verification when pressed,
  // unless isVerified is set. A missing status also gives the row, but without a label.
  const needsVerification = verificationStatus === 'unverified' || verificationStatus === 'rejected'

  return (
    <View>
      <UiSectionTitle title={t('settings-screen.sections.account-information.title')} />
      <View style={[borderRadiusItems.styles, { backgroundColor: colors.itemColor }]}>
        <Identity />
        {needsVerification && <GetVerifiedNotice onPress={onGetVerified} />}
        <UiMenuItem
          title={t('settings-screen.sections.account.items.email')}
          showArrow
          withBorder
          onPress={() => navigateToSettingsEmail()}
          testID="settings-item-email"
        />
        <UiMenuItem
          title={t('settings-screen.sections.account.items.account-type')}
          value={accountType ? { label: t(`settings-screen.account-type.types.${accountType}`) } : undefined}
          showArrow
          withBorder
          onPress={() => navigateToSettingsAccountType()}
          testID="settings-item-account-type"
        />
        {!needsVerification && (
          <UiMenuItem
            title={t('settings-screen.sections.account.items.verification')}
            rightContent={verificationStatus && <VerificationPill status={verificationStatus} />}
            withBorder
            onPress={isVerified ? undefined : onGetVerified}
            testID="settings-item-verification"
          />
        )}
        <UiMenuItem
          title={t('settings-screen.sections.account.items.statements')}
          showArrow
          onPress={() => navigateToSettingsStatements()}
          testID="settings-item-statements"
        />
      </View>
    </View>
  )
}

/**
 * Reads the store itself, so it needs no props. Email and user id each drop out while empty, and a
 * missing name gives getInitials an empty string instead of null or undefined. A press on the
 * avatar leads to the email page; a press on the id line copies the bare id, not the translated
 * text around it.
 */
function Identity() {
  const { t } = useLocale()
  const { copy } = useClipboard()
  const { name, email, userId } = useAuth().store

  return (
    <View style={styles.identity}>
      <UiAvatar
        aria-label={t('settings-screen.email.title')}
        initials={getInitials(name ?? '')}
        circleSize={48}
        iconSize={20}
        onPress={() => navigateToSettingsEmail()}
      />
      <View style={styles.names}>
        {email ? (
          <AmpBlockView>
            <UiText font="medium" numberOfLines={1}>
              {email}
            </UiText>
          </AmpBlockView>
        ) : null}
        {userId ? (
          <UiTouchable role="button" hitSlop={14} onPress={() => copy(userId)} style={styles.id}>
            <UiText
              tx="settings-screen.account-information.id"
              txOptions={{ id: userId }}
              size={12}
              color="textGray"
              uppercase
              style={flexShrink1}
            />
            <Icon name="copy" size={16} color="textGray" />
          </UiTouchable>
        ) : null}
      </View>
    </View>
  )
}

/**
 * Takes the place of the verification row, and its button runs the same function that the row
 * would.
 */
function GetVerifiedNotice({ onPress }: { onPress: () => unknown }) {
  const { colors } = useTheme()
  return (
    <View style={[styles.notice, { backgroundColor: colors.notificationBackgroundError }]}>
      <UiRow column offset={4}>
        <UiText
          tx="settings-screen.account-information.get-verified.title"
          size={16}
          font="medium"
          color="notificationText"
        />
        <UiText tx="settings-screen.account-information.get-verified.description" color="notificationText" />
      </UiRow>
      <UiButton size="small" fullWidth onPress={onPress} testID="settings-button-get-verified">
        settings-screen.account-information.get-verified.button
      </UiButton>
    </View>
  )
}

/**
 * Rendered only inside the verification row, so 'unverified' and 'rejected' do not get here.
 */
function VerificationPill({ status }: { status: VerificationStatus }) {
  const { t } = useLocale()
  // For 'verified' this adds its own background and text colours to stylesConfig. For other
  // statuses it is false, and spreading false adds nothing, which leaves only the radius. So
  // 'pending' gives type 'warning' with radius 25, while 'verified' gives type 'error' together
  // with the two info colours.
  const calm = status === 'verified' && { backgroundColor: 'infoLabelBackground', textColor: 'infoLabelText' }
  return (
    <UiStatus
      status={t(`verification.status.${status}`)}
      type={status === 'pending' ? 'warning' : 'error'}
      stylesConfig={{ borderRadius: 25, ...calm }}
    />
  )
}

const styles = StyleSheet.create({
  identity: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 16,
    paddingHorizontal: 12,
  },
  names: { flex: 1, gap: 4 },
  id: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 4 },
  notice: { gap: 12, marginHorizontal: 12, marginBottom: 4, padding: 16, borderRadius: 8 },
})
