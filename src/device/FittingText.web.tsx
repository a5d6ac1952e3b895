import { useLayoutEffect, useRef, type ComponentRef } from 'react'
import { StyleSheet, Text, type TextProps } from 'react-native'

const STEP = 0.5

function overflows(element: HTMLElement, size: number): boolean {
  // Half a point too many brings the ellipsis, and the scroll width is rounded.
  const letters = document.createRange()
  letters.selectNodeContents(element)
  const tooWide = letters.getBoundingClientRect().width > element.getBoundingClientRect().width + 0.01
  // Tall letters reach beyond their line; a line too many does so by far.
  return tooWide || element.scrollHeight > element.clientHeight + size / 2
}

/** Browsers do not shrink a text to its box by themselves. */
export function FittingText({ minimumFontScale = 0.25, ...props }: TextProps) {
  const text = useRef<ComponentRef<typeof Text>>(null)
  const { fontSize = 14 } = StyleSheet.flatten(props.style) ?? {}

  useLayoutEffect(() => {
    const element: unknown = text.current
    if (!(element instanceof HTMLElement) || !element.parentElement) return undefined
    const fit = () => {
      for (let size = fontSize; size >= fontSize * minimumFontScale; size -= STEP) {
        element.style.fontSize = `${size}px`
        if (!overflows(element, size)) return
      }
    }
    fit()
    const observer = new ResizeObserver(() => requestAnimationFrame(fit))
    observer.observe(element.parentElement)
    observer.observe(element)
    return () => observer.disconnect()
  }, [fontSize, minimumFontScale, props.children])

  return <Text {...props} ref={text} />
}
