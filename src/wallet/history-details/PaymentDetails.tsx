import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { breakAnywhere } from '@/core/text/text'
import { useLocale } from '@/i18n/useLocale'
import { UiLink } from '@/ui/controls/UiLink'
import { CopyButton } from '@/ui/display/CopyButton'
import { Status } from '@/ui/display/Status'
import { formatAmount } from '@/ui/format/formatAmount'
import { formatDate } from '@/ui/format/formatDate'
import { UiText } from '@/ui/text/UiText'
import { flexShrink1 } from '@/ui/theme/tokens'

import { RecordDetails, type DetailLine } from './RecordDetails'
import type { PaymentRecord } from '../data/finance/FinanceAPI'
import { signedPaymentAmount } from '../parts/signedPaymentAmount'

type Line = 'date' | 'status' | 'network' | 'fee' | 'address' | 'txid' | 'method'

export function PaymentDetails({ payment }: { payment: PaymentRecord }) {
  const { t, locale } = useLocale()
  const { type, currency, status, network, fee, method, gate, details } = payment
  const label = (line: Line) => t(`wallet-history-screen.payments.details.${line}`)

  const lines: DetailLine[] = [{ label: label('date'), value: formatDate(payment.created_at, locale) }]
  if (status) lines.push({ label: label('status'), value: <Status type={status} /> })
  if (network)
    lines.push({ label: label('network'), value: network.display_full_name || network.display_name })
  if (fee && type !== 'deposit') {
    lines.push({ label: label('fee'), value: formatAmount(fee, currency, { fiatSymbolAsText: true }) })
  }
  if (details?.address) {
    const value = (
      <Copyable text={details.address} label={label('address')}>
        <UiText font="medium" right lines="even" aria-label={details.address}>
          {breakAnywhere(details.address)}
        </UiText>
      </Copyable>
    )
    lines.push({ label: label('address'), value, alignTop: true })
  }
  if (method === 'crypto') {
    const id = details?.txid || details?.hash
    const value = (
      <Copyable text={id} label={label('txid')}>
        <TransactionId text={id || 'n/a'} link={details?.block_explorer_link} />
      </Copyable>
    )
    lines.push({ label: label('txid'), value, alignTop: true })
  } else if (gate || method) {
    lines.push({ label: label('method'), value: gate || method })
  }

  return (
    <RecordDetails
      title={t(`wallet-history-screen.payments.type.${type}`)}
      amount={formatAmount(signedPaymentAmount(payment), currency, { sign: true })}
      lines={lines}
      labelGap={40}
      valueLines={1}
    />
  )
}

function TransactionId({ text, link }: { text: string; link: string | null | undefined }) {
  return link ? (
    <UiLink href={link} size={14} font="medium" right numberOfLines={2}>
      {text}
    </UiLink>
  ) : (
    <UiText font="medium" right>
      {text}
    </UiText>
  )
}

function Copyable({ text, label, children }: { text?: string | null; label: string; children: ReactNode }) {
  return (
    <View style={styles.copyable}>
      <View style={flexShrink1}>{children}</View>
      {text ? <CopyButton label={label} value={text} color="primary" style={styles.copy} /> : null}
    </View>
  )
}

const styles = StyleSheet.create({
  copyable: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  copy: { marginTop: 2 },
})
