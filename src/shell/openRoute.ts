import { router } from 'expo-router'

/** A route parameter; absent ones are not carried, all others arrive as text. */
export type RouteParams = Record<string, string | number | boolean | null | undefined>

export interface NavigateOptions {
  /** The target takes the place of the current screen. */
  replace?: boolean
  /** The screens of the current stack are closed back to the target. */
  dismiss?: boolean
  params?: RouteParams
  /** A stack that opens for the target has its first screen beneath it. */
  withAnchor?: boolean
}

/** The parameters as their reader finds them: text, and nothing where there was no value. */
function toRouteText(params: RouteParams = {}): Record<string, string> {
  return Object.fromEntries(
    Object.entries(params).flatMap(([name, value]) => (value == null ? [] : [[name, String(value)]])),
  )
}

export function openRoute(pathname: string, { replace, dismiss, params, withAnchor }: NavigateOptions = {}) {
  const target = { pathname, params: toRouteText(params) }
  if (dismiss === true) router.dismissTo(target)
  else if (replace === true) router.replace(target)
  else if (withAnchor) router.navigate(target, { withAnchor })
  else router.navigate(target)
}

/**
 * Opens a tab. Screens that are stacked above the tabs are closed for it, also where the tab is to take their
 * place, so that the tabs never stand twice in the stack. What stands there is for the router to say: a screen that
 * was opened a moment ago may still be on its way.
 */
export function goToTab(pathname: string, options: NavigateOptions = {}) {
  openRoute(pathname, { ...options, dismiss: options.dismiss ?? true })
}

export function navigateToBack() {
  if (router.canGoBack()) router.back()
}

export function dismissAll() {
  if (router.canDismiss()) router.dismissAll()
}
