/*
 * Builds the settings menu in four sections: preferences, security, support and legal. Three hooks
 * turn store values and translations into plain row objects, a local helper makes the legal rows,
 * and another helper gives each list its title and arrows before UiSectionMenu draws it. Most of
 * the data comes from the store, so a changed theme, currency or two-factor setting shows up in
 * its row on the next render.
 */
import { config } from '@/core/config'
import { links } from '@/core/constants'
import { openBrowserAsync } from '@/core/links/openBrowserAsync'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { getAssetTicker } from '@/core/text/assetTicker'
import { links as otherApps } from '@/device/links'
import { useLocale } from '@/i18n/useLocale'
import {
  profileChangePasswordTap,
  profile2faTap,
  profileHelpCenterTap,
  profileContactByEmailTap,
  profilePrivacyPolicyTap,
  profileTermsAndConditionsTap,
  profileAmlPolicyTap,
  logDefaultEventAnalytics,
} from '@/integrations/analytics/taps'
import { events, screenNames } from '@/integrations/analytics/vocabulary'
import { intercomDisplayHelpCenter, intercomDisplayMessenger } from '@/integrations/support-chat/intercom'
import { useLanguage } from '@/session/useLanguage'
import {
  navigateToSettingsChangePassword,
  navigateToSettingsDisplayCurrency,
  navigateToSettingsTheme,
  navigateToSettingsLanguage,
  navigateToSettingsSessions,
  navigateToSettingsTfa,
} from '@/shell/navigation'
import { useError } from '@/ui/feedback/useError'
import type { UiMenuItemProps } from '@/ui/lists/UiMenuItem'
import { UiSectionMenu, type MenuSection } from '@/ui/lists/UiSectionMenu'

import { switchValue } from './switchValue'
import { useBiometricsSettingsItemObject } from './useBiometricsSettingsItemObject'

/**
 * For presses whose failure is not shown to the user. Without this catch the rejection would be
 * passed on to whoever calls onPress.
 */
const ignoreFailure = () => {}

/** `currencyKnown`: the server has been asked for the display currency since the page opened. */
export function SettingsMenu({ currencyKnown }: { currencyKnown: boolean }) {
  const { t } = useLocale()
  const preferences = usePreferenceItems(currencyKnown)
  const security = useSecurityItems()
  const support = useSupportItems()

  // Makes a row whose title key is built from the name: 'aml-policy' reads
  // settings-screen.sections.legal.items.aml-policy.
  const legalPage = (
    name: 'privacy-policy' | 'terms-and-conditions' | 'aml-policy',
    address: string,
    logTap: () => void,
  ): UiMenuItemProps => ({
    title: t(`settings-screen.sections.legal.items.${name}`),
    // The tap is logged first, so it counts even if the browser does not open. Returning the
    // promise lets the caller of onPress wait for it.
    onPress: () => {
      logTap()
      return openBrowserAsync(address).catch(ignoreFailure)
    },
  })

  // showArrow comes after the spread, so it is set on each row whatever the item says. That lets
  // the item hooks leave it out.
  const section = (
    name: 'setting' | 'security' | 'support' | 'legal',
    items: UiMenuItemProps[],
  ): MenuSection => ({
    title: t(`settings-screen.sections.${name}.title`),
    items: items.map((item) => ({ ...item, showArrow: true })),
  })

  return (
    <UiSectionMenu
      sections={[
        section('setting', preferences),
        section('security', security),
        section('support', support),
        section('legal', [
          legalPage('privacy-policy', links.legal.privacyPolicy, profilePrivacyPolicyTap),
          legalPage('terms-and-conditions', links.legal.termsAndConditions, profileTermsAndConditionsTap),
          legalPage('aml-policy', links.legal.amlPolicy, profileAmlPolicyTap),
        ]),
      ]}
    />
  )
}

/**
 * While currencyKnown is false the currency label stays empty, since the stored value may be out
 * of date. The theme and language labels do not wait for anything.
 */
function usePreferenceItems(currencyKnown: boolean): UiMenuItemProps[] {
  const { t } = useLocale()
  const { localeName } = useLanguage()
  const currency = useAppSelector((state) => state.applicationStore.defaultCurrency)
  const theme = useAppSelector((state) => state.applicationStore.theme)

  return [
    {
      title: t('settings-screen.sections.account.items.display-currency'),
      value: { label: currencyKnown ? getAssetTicker(currency) : '' },
      onPress: () => navigateToSettingsDisplayCurrency(),
      testID: 'settings-item-display-currency',
    },
    {
      title: t('settings-screen.sections.account.items.theme'),
      value: { label: t(`settings-screen.theme.options.${theme}`) },
      onPress: () => navigateToSettingsTheme(),
      testID: 'settings-item-theme',
    },
    {
      title: t('language.title'),
      value: { label: localeName },
      onPress: () => navigateToSettingsLanguage(),
      testID: 'settings-item-language',
    },
  ]
}

/**
 * Two-factor counts as on for any value except 'disabled'. The biometric row is spread in from an
 * array of one or none, so without it the sessions row follows directly and no empty item reaches
 * the list.
 */
function useSecurityItems(): UiMenuItemProps[] {
  const { t } = useLocale()
  const tfa = useAppSelector((state) => state.authStore.tfa)
  const { biometricItemObject } = useBiometricsSettingsItemObject()

  return [
    {
      title: t('settings-screen.sections.account.items.change-password'),
      onPress: () => {
        navigateToSettingsChangePassword()
        profileChangePasswordTap()
      },
      testID: 'settings-item-password',
    },
    {
      title: t('settings-screen.sections.account.items.2fa'),
      value: switchValue(tfa !== 'disabled', t),
      onPress: () => {
        navigateToSettingsTfa()
        profile2faTap()
      },
      testID: 'settings-item-tfa',
    },
    ...(biometricItemObject ? [biometricItemObject] : []),
    {
      title: t('settings-screen.sections.account.items.sessions'),
      onPress: () => navigateToSettingsSessions(),
      testID: 'settings-item-sessions',
    },
  ]
}

/**
 * The help center and live chat rows drop a failed open silently, while the email row hands its
 * failure to errorAlert, so the user learns that no mail could be started.
 */
function useSupportItems(): UiMenuItemProps[] {
  const { t } = useLocale()
  const dispatch = useAppDispatch()
  const { errorAlert } = useError()

  return [
    {
      title: t('settings-screen.sections.support.items.help-center'),
      onPress: () => {
        profileHelpCenterTap()
        return intercomDisplayHelpCenter(dispatch).catch(ignoreFailure)
      },
    },
    {
      title: t('settings-screen.sections.support.items.live-chat'),
      // Live chat logs through the general event function and names the screen, where the other
      // support rows have a tap function of their own.
      onPress: () => {
        logDefaultEventAnalytics(events.liveChat, screenNames.settings)
        return intercomDisplayMessenger(dispatch).catch(ignoreFailure)
      },
    },
    {
      title: t('settings-screen.sections.support.items.contact-by-email'),
      onPress: () => {
        profileContactByEmailTap()
        return otherApps.open(`mailto:${config().supportEmail ?? ''}`).catch(errorAlert)
      },
    },
  ]
}
