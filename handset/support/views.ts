/*
 * Holds the drawn views as plain objects and answers the calls that React's Fabric renderer makes.
 * React creates or clones nodes, gathers them in a child set and passes it to `completeRoot`,
 * which rebuilds the index of mounted views and queues their first events. `fire` sends events the
 * other way, through the handler that React registered. `createViews` puts its functions on `app`,
 * so it has to run before the bundle does.
 */
import type { Engine } from './engine.ts'

type Props = Record<string, unknown>

export interface View {
  tag: number
  /** The native component's name. */
  type: string
  props: Props
  children: View[]
  /** React's own record of it. */
  handle: unknown
}

export const screen = { width: 412, height: 915, scale: 2.625, fontScale: 1 }
export const safeArea = {
  insets: { top: 24, bottom: 24, left: 0, right: 0 },
  frame: { x: 0, y: 0, ...screen },
}

/** There is no layout: a view that fills its parent gets the screen's size, any other a fixed one. */
function frameOf({ props }: View) {
  // `bottom` is compared with 0 because 0 itself is falsy. A view with `flex: 1` measures 412 by
  // 915, one without any of the three 412 by 120.
  const fills = props.flex || props.flexGrow || props.bottom === 0
  return { x: 0, y: 0, width: screen.width, height: fills ? screen.height : 120 }
}

/**
 * Relies on the key order in `frameOf`: x, y, width, height. A view that does not fill gives 0, 0,
 * 412, 120.
 */
const measures = (view: View) => Object.values(frameOf(view))
/**
 * Leaves the original untouched, as React may still hold it. Tag and handle stay the same, and new
 * props are laid over the old, so a prop that is not mentioned keeps its value.
 */
const clone = (view: View, children: View[], props?: Props) => ({
  ...view,
  children,
  props: { ...view.props, ...props },
})

/** Left behind on a stack or in another tab. */
const isCovered = (view: View, parent?: View) =>
  view.props.display === 'none' ||
  (view.type === 'RNSScreen' &&
    (view.props.activityState === 0 ||
      (parent?.type === 'RNSScreenStack' && parent.children.at(-1) !== view)))

/**
 * A covered view takes its whole subtree with it. Parents come before their children and earlier
 * siblings before later ones, so the last match in the list is the topmost, which `sees` relies
 * on.
 */
function inSight(views: View[], parent?: View): View[] {
  return views.flatMap((view) => (isCovered(view, parent) ? [] : [view, ...inSight(view.children, view)]))
}

/**
 * Text sits in the raw text nodes alone, and nested pieces are joined without a space: "Pay " and
 * "€5" read "Pay €5".
 */
export const textOf = (view: View): string =>
  view.type === 'RCTRawText' ? String(view.props.text) : view.children.map(textOf).join('')

export const within = (view: View): View[] => [view, ...view.children.flatMap(within)]

/** The native side of React Native's renderer: it keeps the tree of views and sends them events. */
export function createViews({ app, guard, later, across }: Engine, onCommit?: () => void) {
  let dispatch: ((handle: unknown, type: string, event: unknown) => void) | undefined
  let rootHandle: unknown
  const windows = new Map<number, View[]>()
  let mounted = new Map<number, { view: View; parent?: View }>()

  const top = () => [...windows.values()].flat()

  // Does nothing until React has registered its handler. The event's own fields come last and may
  // replace `target`.
  const fire = (view: View, type: string, event: object = {}) =>
    guard(() => dispatch?.(view.handle, type, across({ target: view.tag, ...event })))

  // `before` is the index of the previous commit. A clone keeps its tag, so a redrawn view is
  // found there and gets no second `topShow` or `topInsetsChange`; `topLayout` goes out when
  // `onLayout` first appears, even on a view that was already mounted.
  function mount(views: View[], parent: View | undefined, before: typeof mounted) {
    for (const view of views) {
      mounted.set(view.tag, { view, parent })
      const last = before.get(view.tag)?.view
      if (view.props.onLayout && !last?.props.onLayout)
        later(() => fire(view, 'topLayout', { layout: frameOf(view) }))
      if (!last && view.type === 'RNCSafeAreaProvider') later(() => fire(view, 'topInsetsChange', safeArea))
      if (!last && view.type === 'RCTModalHostView') later(() => fire(view, 'topShow'))
      mount(view.children, view, before)
    }
  }

  Object.assign(app, {
    RN$LegacyInterop_UIManager_getConstants: () => ({ LazyViewManagersEnabled: true }),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({ NativeProps: { testID: 'String' } }),
    RN$LegacyInterop_UIManager_getDefaultEventTypes: () => ({}),
    __nativeComponentRegistry__hasComponent: () => true,
    nativeFabricUIManager: {
      createNode: (tag: number, type: string, _: unknown, props: Props, handle: unknown) => ({
        // Marks a native object for the animation library, which then hands it on without copying it.
        REANIMATED_MAGIC_KEY: true,
        tag,
        type,
        props: { ...props },
        handle,
        children: [],
      }),
      // Starts with an empty list, which React then fills through `appendChild`; keeping the old
      // children here would double them.
      cloneNodeWithNewChildren: (view: View) => clone(view, []),
      cloneNodeWithNewProps: (view: View, props: Props) => clone(view, view.children, props),
      cloneNodeWithNewChildrenAndProps: (view: View, props: Props) => clone(view, [], props),
      createChildSet: () => [],
      appendChild: (parent: View, child: View) => parent.children.push(child),
      appendChildToSet: (set: View[], child: View) => set.push(child),
      // The index covers all windows, so it is rebuilt from all of them even when one commits. The
      // old index must be set aside first for `mount` to compare with, and `onCommit` comes last
      // so that it sees the new tree.
      completeRoot(window: number, set: View[]) {
        const before = mounted
        mounted = new Map()
        windows.set(window, set)
        mount(top(), undefined, before)
        onCommit?.()
      },
      registerEventHandler: (handler: typeof dispatch) => (dispatch = handler),
      findShadowNodeByTag_DEPRECATED: (tag: number) => mounted.get(tag)?.view,
      unstable_getCurrentEventPriority: () => 0,
      unstable_DiscreteEventPriority: 1,
      unstable_ContinuousEventPriority: 2,
      unstable_IdleEventPriority: 3,
      configureNextLayoutAnimation() {},
      dispatchCommand() {},
      measure() {},
      sendAccessibilityEvent() {},
      setIsJSResponder() {},
      setNativeProps() {},
    },
  })

  function ancestry(view: View): View[] {
    // The parent comes from the index, since views hold no link upwards. A view no longer mounted
    // gives just itself.
    const parent = mounted.get(view.tag)?.parent
    return parent ? [view, ...ancestry(parent)] : [view]
  }

  type Measured = (...measures: number[]) => void
  return {
    fire,
    /** The view and all that it lies in. */
    ancestry,
    /** In the order of drawing. */
    inSight: () => inSight(top()),
    modules: {
      NativeDOMCxx: {
        linkRootNode(_: number, handle: unknown) {
          rootHandle = handle
          return { isRoot: true }
        },
        // A top view has no parent in the index and gets the root's handle instead; a view that is
        // not mounted gets null.
        getParentNode: ({ tag }: View) =>
          mounted.has(tag) ? (mounted.get(tag)?.parent?.handle ?? rootHandle) : null,
        getChildNodes: ({ tag }: View) => mounted.get(tag)?.view.children.map(({ handle }) => handle) ?? [],
        isConnected: ({ tag }: View) => mounted.has(tag),
        getTagName: ({ type }: View) => `RN:${type}`,
        getBoundingClientRect: measures,
        // The two added zeros are the position on the page: a view that does not fill answers 0,
        // 0, 412, 120, 0, 0.
        measure: (view: View, done: Measured) => done(...measures(view), 0, 0),
        measureInWindow: (view: View, done: Measured) => done(...measures(view)),
        measureLayout: (view: View, _: unknown, __: unknown, done: Measured) => done(...measures(view)),
        setNativeProps() {},
      },
    },
  }
}
