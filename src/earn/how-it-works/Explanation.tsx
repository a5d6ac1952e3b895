/*
 * Lays out the explanation of a product and the skeleton that stands in for it while its terms
 * load. Both fill the same page frame with an introduction, numbered steps and a part about the
 * rate, so that spacing agrees and little moves when the text replaces the bars.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { UiRow } from '@/ui/layout/UiRow'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { NumberedStep } from '@/ui/lists/NumberedStep'
import { UiText } from '@/ui/text/UiText'
import { alignSelfCenter } from '@/ui/theme/tokens'

import type { ExplanationTexts } from './explanationTexts'
import { Bar } from '../parts/Bar'

/** How one product works: what it is, four steps, and what its rate means. */
export function Explanation({ introduction, steps, rate, values }: ExplanationTexts) {
  // Steps are keyed by their title's message key, so titles must differ within one explanation.
  // The index counts from 0, hence the first step is numbered `1.`.
  return (
    <Page
      introduction={<UiText tx={introduction} txOptions={values} size={16} lineHeight={22.4} />}
      steps={steps.map(({ title, description }, index) => (
        <NumberedStep key={title} number={`${index + 1}.`}>
          <UiText tx={title} txOptions={values} font="medium" />
          <UiText tx={description} txOptions={values} />
        </NumberedStep>
      ))}
    >
      <UiText tx={rate.title} role="heading" size={16} font="medium" center />
      <UiText tx={rate.description} />
    </Page>
  )
}

/** Given the widths of the lines of a step and of the rate's text, in percent. */
export function SkeletonExplanation({ step, rate }: { step: number[]; rate: number[] }) {
  // Four steps are drawn because the real texts have four; a change there needs the same change
  // here.
  return (
    <Page
      introduction={<Lines widths={[100, 100, 75]} />}
      steps={[1, 2, 3, 4].map((number) => (
        <NumberedStep key={number} number={<Bar width={20} />}>
          <Lines widths={step} />
        </NumberedStep>
      ))}
    >
      <View style={alignSelfCenter}>
        <Bar width={110} height={18} />
      </View>
      <Lines widths={rate} gap={8} />
    </Page>
  )
}

/**
 * Draws one bar per width: `[100, 80]` gives a full line and a shorter one below it. The index can
 * serve as key because the bars hold no state and are not reordered.
 */
function Lines({ widths, gap = 6 }: { widths: number[]; gap?: number }) {
  return (
    <UiRow column offset={gap}>
      {widths.map((width, index) => (
        <Bar key={index} width={`${width}%`} />
      ))}
    </UiRow>
  )
}

function Page({
  introduction,
  steps,
  children,
}: {
  introduction: ReactNode
  steps: ReactNode
  children: ReactNode
}) {
  // The introduction and the steps share the first block; the children, which are about the rate,
  // form the second with the same padding.
  return (
    <UiScreenContainer.ContentRow column offset={12}>
      <View style={styles.part}>
        {introduction}
        <UiRow column offset={12}>
          {steps}
        </UiRow>
      </View>
      <View style={styles.part}>{children}</View>
    </UiScreenContainer.ContentRow>
  )
}

const styles = StyleSheet.create({ part: { gap: 24, paddingVertical: 24, paddingHorizontal: 12 } })
