/** What is in front. It runs in the page, so it uses nothing from outside itself. */
export function readScreen() {
  const CONTROLS =
    'a, button, input, textarea, [tabindex="0"], ' +
    ['button', 'link', 'tab', 'switch', 'checkbox', 'radio', 'slider'].map((role) => `[role=${role}]`).join()

  // What lies inside an `svg` or an inert part is left out, and so is anything without a box,
  // hidden or fully transparent.
  const drawn = [...document.querySelectorAll<HTMLElement>('body *:not(svg *, [inert] *)')].filter(
    (element) => element.checkVisibility({ opacityProperty: true, visibilityProperty: true }),
  )
  const spoken = drawn.filter((element) => !element.closest('[aria-hidden=true]'))
  // Only a direct text node that is not blank counts. Otherwise every wrapper around a text would
  // be reported along with it.
  const hasOwnText = (element: Element) =>
    [...element.childNodes].some((node) => node instanceof Text && node.data.trim())
  const texts = spoken.filter(hasOwnText)
  const controls = spoken.filter((element) => element.matches(CONTROLS))
  const headings = spoken.filter((element) => element.matches('h1, h2, h3, [role=heading]'))
  const sheet = document.querySelector('[data-testid=sheet]')

  // The sources are tried in order: label, labelling element, own text, and last a labelled
  // element inside, such as an icon in a button.
  const nameOf = (element: HTMLElement) =>
    element.ariaLabel ||
    document.getElementById(element.getAttribute('aria-labelledby') ?? '')?.textContent ||
    element.textContent.trim() ||
    element.querySelector('[aria-label]')?.ariaLabel
  // A nameless element is described by the start of its markup, so that it can still be found.
  const describe = (element: HTMLElement) => nameOf(element)?.slice(0, 60) || element.outerHTML.slice(0, 200)

  // Hidden vertical overflow is asked for as well, because a box that scrolls vertically computes
  // `overflow-x: visible` to `auto` and would pass for a sideways scroller.
  function scrollsSideways(element: Element | null): boolean {
    if (!element) return false
    const { overflowX, overflowY } = getComputedStyle(element)
    return (/auto|scroll/.test(overflowX) && overflowY === 'hidden') || scrollsSideways(element.parentElement)
  }
  function sticksOut(element: HTMLElement) {
    const { left, right } = element.getBoundingClientRect()
    // One pixel is allowed for rounding: at a width of 320 a right edge of 321 passes and 321.5
    // does not.
    return (left < -1 || right > innerWidth + 1) && !scrollsSideways(element)
  }
  const isCutOff = (element: HTMLElement) =>
    getComputedStyle(element).overflowX !== 'visible' &&
    (element.scrollWidth > element.clientWidth + 1 || element.scrollHeight > element.clientHeight + 8)

  const has = (selector: string) => spoken.some((element) => element.matches(selector))
  // The result holds plain strings, flags and a number, so that it can be carried out of the page.
  // `grounds` counts in the whole document, covered ones included, while `isGround` asks for one
  // that is spoken.
  return {
    texts: texts.map((element) => element.textContent),
    /** What fields hold and the screen reader says. */
    values: spoken.flatMap((element) => [
      element.ariaLabel ?? '',
      element instanceof HTMLInputElement ? `${element.value} ${element.placeholder}` : '',
    ]),
    tooWide: [...texts, ...controls].filter(sticksOut).map(describe),
    // An address or an id may give way: it is one word, and there to be copied.
    cutOff: texts
      .filter((element) => isCutOff(element) && !/^\w{24,}$/.test(element.textContent))
      .map(describe),
    nameless: [...controls, ...headings].filter((element) => !nameOf(element)).map(describe),
    behindSheet: sheet ? controls.filter((control) => !sheet.contains(control)).map(describe) : [],
    spins: has('[role=progressbar]'),
    hasSkeleton: drawn.some(
      (element) =>
        element.matches('[data-testid=skeleton]') && !element.parentElement?.closest('[aria-hidden=true]'),
    ),
    hasBackButton: has('[data-testid=back-button]'),
    /** The tabs, or the start screen: what every other screen lies on. */
    isGround: has('[data-testid=tab-home], [data-testid=start-screen]'),
    grounds: document.querySelectorAll('[data-testid=tab-home], [data-testid=start-screen]').length,
  }
}

export type Reading = ReturnType<typeof readScreen>
