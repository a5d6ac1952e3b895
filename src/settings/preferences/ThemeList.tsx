/*
 * Offers the theme modes as a radio group and stores the chosen one. A tap on another mode runs
 * the change action with its row pending, and the parent hears of it only after the action
 * succeeds. A tap on the current mode skips the action and goes straight to the parent's callback.
 */
import { Fragment } from 'react'

import type { ThemeMode } from '@/core/constants'
import { useAppSelector } from '@/core/state'
import { useActionRunner } from '@/ui/feedback/useActionRunner'
import { UiScrollViewContainer } from '@/ui/layout/UiScrollViewContainer'
import { ListSeparatorComponent } from '@/ui/lists/ListSeparatorComponent'
import { UiText } from '@/ui/text/UiText'
import type { Color } from '@/ui/theme/theme'

import { ChoiceRow } from './ChoiceRow'
import { changeTheme } from '../data/preferenceActions'
import { usePendingChoice } from '../parts/usePendingChoice'

/**
 * The satisfies clause checks the entries against ThemeMode, while as const keeps the literal
 * types. It does not demand completeness: a ThemeMode left out here raises no type error.
 */
const modes = ['light', 'dark', 'automatic'] as const satisfies ThemeMode[]

interface ThemeListProps {
  /** Called after every tap that has not failed, also on the current mode. */
  onThemeChange?: (mode: ThemeMode) => void
  separatorColor?: Color
  withHeaderOffset?: boolean
}

export function ThemeList({
  onThemeChange,
  separatorColor = 'background',
  withHeaderOffset,
}: ThemeListProps) {
  const run = useActionRunner()
  const current = useAppSelector((state) => state.applicationStore.theme)
  const { pending, choose } = usePendingChoice(async (mode: ThemeMode) => {
    // The callback waits for a truthy result, so after a failed change the parent is not told of a
    // new mode.
    if (await run(changeTheme(mode))) onThemeChange?.(mode)
  })

  return (
    <UiScrollViewContainer withHeaderOffset={withHeaderOffset} role="radiogroup">
      {modes.map((mode, index) => (
        <Fragment key={mode}>
          {index > 0 && <ListSeparatorComponent color={separatorColor} />}
          <ChoiceRow
            chosen={mode === current}
            pending={mode === pending}
            disabled={pending !== undefined}
            markSize={16}
            onPress={() => (mode === current ? onThemeChange?.(mode) : choose(mode))}
            testID={`theme-${mode}`}
          >
            <UiText tx={`settings-screen.theme.options.${mode}`} font="medium" />
          </ChoiceRow>
        </Fragment>
      ))}
    </UiScrollViewContainer>
  )
}
