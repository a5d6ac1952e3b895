/*
 * Draws options as a scrolling row of buttons of which one is chosen, with the choice held either
 * by the owner or here. A press stores the option's value and then tells onSelect; the next render
 * works out the selection from value, the stored choice and the first option, in that order. With
 * a fadeColor the scroll view also reports its width, content and offset, from which edgeFades
 * decides at which ends an EdgeFade is laid over the row.
 */
import { memo, useState, type ReactNode } from 'react'
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'

import { EdgeFade } from '@/ui/controls/EdgeFade'
import { edgeFades } from '@/ui/controls/edgeFades'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { useFollowing } from '@/ui/controls/useFollowing'
import { UiText } from '@/ui/text/UiText'
import type { Color } from '@/ui/theme/theme'
import { borderRadiusItem } from '@/ui/theme/tokens'
import { useTheme } from '@/ui/theme/useTheme'

export interface RadioOption<Value> {
  value: Value
  /** A message key or a plain text */
  label?: string
  /** Takes the place of the label. */
  children?: ReactNode
  style?: StyleProp<ViewStyle>
  selectedStyle?: StyleProp<ViewStyle>
}

export interface UiRadioButtonsProps<Value> {
  options: readonly RadioOption<Value>[]
  /** The selection, when the owner holds it */
  value?: Value
  /** The first selection, when the owner does not */
  defaultValue?: Value
  onSelect?: (value: Value) => void
  disabled?: boolean
  withLightBorder?: boolean
  /** Fades the ends that hide something into this colour. */
  fadeColor?: Color
  /** Buttons share the width and wrap their labels. */
  multiline?: boolean
  containerStyles?: StyleProp<ViewStyle>
  buttonsContainerStyles?: StyleProp<ViewStyle>
  buttonsGray?: boolean
  buttonStyle?: StyleProp<ViewStyle>
  textSize?: number
  offsetBetweenButtons?: number
  testID?: string
}

function RadioButtons<Value>({
  options,
  value,
  defaultValue,
  onSelect,
  disabled = false,
  withLightBorder = false,
  fadeColor,
  multiline = false,
  containerStyles,
  buttonsContainerStyles,
  buttonsGray = false,
  buttonStyle,
  textSize = 14,
  offsetBetweenButtons = 4,
  testID,
}: UiRadioButtonsProps<Value>) {
  const { colors } = useTheme()
  const [chosen, choose] = useFollowing(defaultValue, defaultValue !== undefined)
  const [measures, setMeasures] = useState({ box: 0, content: 0, offset: 0 })
  // Layout, content size and scroll events each bring one number, so it is merged into the latest
  // known state; building on the measures of the render could drop a change that came in the same
  // batch.
  const measure = (change: Partial<typeof measures>) => setMeasures((known) => ({ ...known, ...change }))

  // A held value hides the stored choice: with value 2, a press on option 1 stores 1 and reports
  // it, yet 2 stays selected. Null counts as no value here, and an empty options list can leave
  // the selection undefined.
  const selection = value ?? chosen ?? options[0]?.value
  const fades = edgeFades(measures)

  const restingBorder = withLightBorder ? colors.radioButtonLightBorder : colors.radioButtonBackground
  // Both looks set a border colour because the border is 1 wide in either state; a choice so
  // changes the colours and not the size of the button. With buttonsGray the light border has no
  // effect.
  const plain = buttonsGray
    ? { backgroundColor: colors.secondaryButton, borderColor: colors.secondaryButton }
    : { backgroundColor: colors.radioButtonBackground, borderColor: restingBorder }
  const active = buttonsGray
    ? { backgroundColor: colors.background, borderColor: colors.background }
    : { backgroundColor: colors.radioButtonBackground, borderColor: colors.radioButtonActiveBorder }

  // Without a fadeColor this is false, and spreading false adds no props, so a row without fades
  // does not render again at each scroll event.
  const fadeProps = fadeColor !== undefined && {
    scrollEventThrottle: 16,
    onLayout: (event: { nativeEvent: { layout: { width: number } } }) =>
      measure({ box: event.nativeEvent.layout.width }),
    onContentSizeChange: (content: number) => measure({ content }),
    onScroll: (event: { nativeEvent: { contentOffset: { x: number } } }) =>
      measure({ offset: event.nativeEvent.contentOffset.x }),
  }

  return (
    <View role="radiogroup" testID={testID} style={containerStyles}>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[
          styles.row,
          { gap: offsetBetweenButtons },
          multiline && styles.fullWidth,
          buttonsContainerStyles,
        ]}
        {...fadeProps}
      >
        {options.map((option, index) => {
          // Compared by identity: an object value has to be the same object as in options, and two
          // options with equal values both show as selected.
          const selected = option.value === selection
          return (
            <UiTouchable
              key={index}
              role="radio"
              aria-checked={selected}
              disabled={disabled}
              hitSlop={{ top: 6, bottom: 6 }}
              onPress={() => {
                choose(() => option.value)
                onSelect?.(option.value)
              }}
              style={[
                borderRadiusItem.styles,
                styles.button,
                multiline ? styles.multiline : styles.singleLine,
                selected ? active : plain,
                buttonStyle,
                option.style,
                selected && option.selectedStyle,
                disabled && styles.disabled,
              ]}
            >
              {option.children ?? (
                <UiText
                  tx={option.label ?? ''}
                  size={textSize}
                  color="radioButtonTextColor"
                  center={multiline}
                  numberOfLines={multiline ? undefined : 1}
                >
                  {option.label}
                </UiText>
              )}
            </UiTouchable>
          )
        })}
      </ScrollView>
      {fadeColor !== undefined && fades.left && <EdgeFade edge="left" color={fadeColor} />}
      {fadeColor !== undefined && fades.right && <EdgeFade edge="right" color={fadeColor} />}
    </View>
  )
}

/**
 * memo drops the type parameter, and the cast brings it back so that onSelect keeps the type of
 * the option values. An options array built anew by the owner makes the row render again each
 * time.
 */
export const UiRadioButtons = memo(RadioButtons) as typeof RadioButtons

/**
 * A single line button is at least 32 high and its hitSlop asks for 6 more above and below, so 44
 * to touch.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  fullWidth: { width: '100%' },
  button: {
    borderWidth: 1,
    paddingHorizontal: 12,
    paddingVertical: 5,
    alignItems: 'center',
    justifyContent: 'center',
  },
  singleLine: { minHeight: 32 },
  multiline: { flex: 1, minHeight: 52 },
  disabled: { opacity: 0.5 },
})
