/*
 * Shows text, amount, code and search fields. Two small wrappers hold the text of the controlled
 * inputs, so that each sample can be typed into by itself; the code field keeps its digits in the
 * main component. Errors are switched on by props and do not follow from what is typed.
 */
import { useRef, useState } from 'react'
import { View } from 'react-native'

import { DecimalInput } from '@/ui/inputs/DecimalInput'
import { FieldMessage } from '@/ui/inputs/FieldMessage'
import { PercentageSelector } from '@/ui/inputs/PercentageSelector'
import { Search } from '@/ui/inputs/Search'
import { UiCodeInputInner, type UiCodeInputRef } from '@/ui/inputs/UiCodeInputInner'
import { UiInput, type UiInputProps } from '@/ui/inputs/UiInput'

import { Section } from '../Section'

/**
 * `text` only seeds the state; a later change of the prop would not reach the field. The state's
 * value comes after the spread `inputProps`, and `onChangeText` after the other props, so both win
 * over what a caller passes.
 */
function Field({ text = '', inputProps, ...props }: UiInputProps & { text?: string }) {
  const [value, setValue] = useState(text)
  return <UiInput {...props} inputProps={{ ...inputProps, value }} onChangeText={setValue} />
}

/**
 * The amount stays a string, so that "0.0004" or an unfinished entry is kept as typed.
 */
function AmountField({ text = '', error }: { text?: string; error?: boolean }) {
  const [amount, setAmount] = useState(text)
  return (
    <DecimalInput
      label="Amount"
      currencyCode="btc"
      max={2}
      error={error}
      inputProps={{ value: amount }}
      onChangeText={setAmount}
      testID="amount"
    />
  )
}

export function Inputs() {
  const code = useRef<UiCodeInputRef>(null)
  const [digits, setDigits] = useState('49')
  // Counts the calls of `onCodeFilled` for the title of the section. The update takes the latest
  // count, so calls close together are not lost.
  const [filled, setFilled] = useState(0)

  // The error samples are put together by hand: 0.0004 stands beside a message that names 0.001 as
  // the minimum, and nothing here compares the two. The second code field has a fixed value and
  // drops changes, so it keeps showing its error state.
  return (
    <>
      <Section title="Text fields">
        <Field label="Email Address" testID="email" />
        <Field
          label="Password"
          text="correct horse"
          inputProps={{ secureTextEntry: true }}
          testID="password"
        />
        <View>
          <Field label="Email Address" text="anna@example" error />
          <FieldMessage message="errors.email" />
        </View>
        <Field label="Benachrichtigungseinstellungen für Auszahlungsadressen" />
        <Field label="メールアドレス" text="anna@example.com" />
        <Field label="Address" text="Chosen elsewhere" disabled onPressDisabled={() => undefined} />
      </Section>
      <Section title="Amounts">
        <AmountField />
        <PercentageSelector testID="percent" />
        <View>
          <AmountField text="0.0004" error />
          <FieldMessage message={{ code: 'errors.amount-min', amount: '0.001', asset: 'btc' }} />
        </View>
      </Section>
      <Section title={`Codes (filled ${filled} times)`}>
        <UiCodeInputInner
          ref={code}
          value={digits}
          onChangeText={setDigits}
          onCodeFilled={() => setFilled((times) => times + 1)}
          testID="code"
        />
        <UiCodeInputInner secure error length={4} value="1234" onChangeText={() => undefined} />
      </Section>
      <Section title="Search">
        <Search autoFocus={false} placeholder="Search Asset" size="medium" testID="search" />
        <Search autoFocus={false} placeholder="Search Asset" visibleCancelButton={false} iconIsGray />
      </Section>
    </>
  )
}
