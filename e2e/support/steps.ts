import type { Locator, Page } from 'playwright-core'

type Name = string | RegExp
type Role = Parameters<Page['getByRole']>[0]

/**
 * What a user does in every room. Controls are found as a screen reader finds them: by role and whole name, on the
 * page or sheet in front. Each step waits until it can be done.
 */
export interface Steps {
  /** A button, or a control of another role: `press('Wallet', 'tab')`. */
  press: (name: Name, role?: Role) => Promise<void>
  fill: (name: Name, content: string) => Promise<void>
  /** Waits for a text. */
  sees: (words: Name) => Promise<void>
  /** Waits for the page or sheet with this title. */
  heading: (title: Name) => Promise<void>
  /** Presses Confirm in the sheet with this title, and waits until it has gone. */
  confirm: (title: Name) => Promise<void>
  /** Waits until the button shows its loader, and takes no press. */
  busy: (name: Name) => Promise<void>
  /** Reads what the phone tells or asks over the app, and answers it. */
  alert: (words: Name, choice?: string) => Promise<void>
  /** Presses the phone's back button. */
  back: () => Promise<void>

  /** This and the next two are for a closer look: can it be pressed, what does it hold, has it gone? */
  button: (name: Name) => Locator
  /** Without a name, the only one there is. */
  field: (name?: Name) => Locator
  text: (words: Name) => Locator

  /** The same steps in a part of the screen: `within(card).press('Deposit')`. */
  within: (part: Locator) => Steps
}

export function stepsOn(page: Page, part: Page | Locator = page): Steps {
  const last = (found: Locator) => found.filter({ visible: true }).last()
  // What a sheet covers is still there to be looked at, and so is a sheet on its way out until it has gone.
  const look = (role: Role, name?: Name) => last(part.getByRole(role, { name, exact: true }))
  const reach = (role: Role, name?: Name) =>
    last(part.getByRole(role, { name, exact: true }).and(page.locator(':not([inert] *)')))
  const text = (words: Name) => last(part.getByText(words, { exact: true }))

  return {
    press: (name, role = 'button') => reach(role, name).click(),
    fill: (name, content) => reach('textbox', name).fill(content),
    sees: (words) => text(words).waitFor(),
    heading: (title) => reach('heading', title).waitFor(),

    async confirm(title) {
      await reach('heading', title).waitFor()
      await reach('button', 'Confirm').click()
      await look('heading', title).waitFor({ state: 'hidden' })
    },

    busy: (name) => look('button', name).and(page.locator('[aria-busy=true]')).waitFor(),

    alert: (words, choice = 'OK') =>
      page
        .getByRole('alertdialog')
        .filter({ hasText: words })
        .getByRole('button', { name: choice, exact: true })
        .click(),

    back: () => page.evaluate(() => window.phone.send({ type: 'back' })),
    button: (name) => look('button', name),
    field: (name) => look('textbox', name),
    text,
    within: (inner) => stepsOn(page, inner),
  }
}
