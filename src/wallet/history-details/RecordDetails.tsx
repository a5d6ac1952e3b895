import { Fragment, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { UiNotification } from '@/ui/feedback/UiNotification'
import { CardBackground } from '@/ui/layout/CardBackground'
import { UiText } from '@/ui/text/UiText'
import { flexShrink1 } from '@/ui/theme/tokens'

import { GroundLine } from '../parts/GroundLine'

export interface DetailLine {
  label: string
  value: ReactNode
  /** Keeps the label on the first line of a long value. */
  alignTop?: boolean
}

interface RecordDetailsProps {
  title: string
  amount: string
  lines: readonly DetailLine[]
  /** The least space between a label and its value. */
  labelGap: number
  /** How many lines a text may take; any number without it. */
  valueLines?: number
  /** Stands at the bottom of the screen. */
  children?: ReactNode
}

/** One entry of the history in full. */
export function RecordDetails({ title, amount, lines, labelGap, valueLines, children }: RecordDetailsProps) {
  return (
    <CardBackground withHeaderOffset withoutTopBorderRadius>
      <View style={styles.head}>
        <UiText size={16} center role="heading">
          {title}
        </UiText>
        <AmpBlockView>
          <UiText size={24} font="medium" center>
            {amount}
          </UiText>
        </AmpBlockView>
      </View>
      {lines.map(({ label, value, alignTop }, index) => (
        <Fragment key={index}>
          {index > 0 && <GroundLine space={16} />}
          <View style={[styles.line, { gap: labelGap, alignItems: alignTop ? 'flex-start' : 'center' }]}>
            <UiText style={styles.label}>{label}</UiText>
            <AmpBlockView style={flexShrink1}>
              {typeof value === 'string' ? (
                <UiText font="medium" right numberOfLines={valueLines}>
                  {value}
                </UiText>
              ) : (
                value
              )}
            </AmpBlockView>
          </View>
        </Fragment>
      ))}
      <View style={styles.foot}>{children}</View>
    </CardBackground>
  )
}

/** In the place of a record that cannot be shown. */
export function RecordNotice({ message }: { message: string }) {
  return (
    <CardBackground withHeaderOffset withoutTopBorderRadius>
      <View style={styles.notice}>
        <UiNotification type="error" message={message} />
      </View>
    </CardBackground>
  )
}

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: 12, paddingVertical: 40 },
  line: { flexDirection: 'row', justifyContent: 'space-between' },
  label: { maxWidth: '50%', flexShrink: 0 },
  foot: { marginTop: 'auto', gap: 16, paddingTop: 24, paddingBottom: 16 },
  notice: { paddingTop: 24 },
})
