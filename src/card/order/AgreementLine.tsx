import { StyleSheet, View } from 'react-native'

import { links } from '@/core/constants'
import { Trans } from '@/i18n/Trans'
import { UiCheckbox } from '@/ui/choices/UiCheckbox'
import { UiLink } from '@/ui/controls/UiLink'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { UiText } from '@/ui/text/UiText'

export const agreements = ['esign', 'terms', 'certify', 'solicitation'] as const
export type Agreement = (typeof agreements)[number]

function linkTo(address: string) {
  return function link(text: string) {
    return (
      <UiLink href={address} openInApp size={14}>
        {text}
      </UiLink>
    )
  }
}

const pages = {
  esign: linkTo(links.card.esign),
  terms: linkTo(links.card.terms),
  privacy: linkTo(links.card.issuerPrivacyPolicy),
}

interface AgreementLineProps {
  name: Agreement
  agreed: boolean
  onToggle: () => void
}

export function AgreementLine({ name, agreed, onToggle }: AgreementLineProps) {
  return (
    <UiTouchable role="checkbox" aria-checked={agreed} onPress={onToggle} style={styles.line}>
      <View aria-hidden>
        <UiCheckbox value={agreed} />
      </View>
      <UiText style={styles.text}>
        <Trans t={`card.create.agree.${name}`} components={pages} />
      </UiText>
    </UiTouchable>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 8, paddingVertical: 6 },
  /** Brings the first line to the middle of the box. */
  text: { flex: 1, paddingTop: 2 },
})
