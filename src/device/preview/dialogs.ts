import { coverApp } from '@/device/preview/activity'
import { inBrowser } from '@/device/preview/browser'
import { drawDialog } from '@/device/preview/drawDialog'
import { onNewPhone } from '@/device/preview/lifetime'
import { settings } from '@/device/preview/settings'
import type { Dialog } from '@/device/preview/types'

export interface Question {
  /** The adapter that asks. */
  service: string
  title: string
  message?: string
  /** The buttons, in order. */
  choices: string[]
  /** What the text field holds at first; without it there is none. */
  text?: string
  /** A date field in place of the text field, between these days ("2026-09-05"). */
  dates?: { min?: string; max?: string }
  /** Address of a page of our own origin to show. */
  page?: string
  /** The choice that Escape, the back button and a press beside the dialog make; need not be a button. */
  dismiss?: string
  /** On Android this is another screen in front of the app, which is in the background meanwhile. */
  covers?: boolean
}

export interface Answer {
  choice: string
  /** Content of the text field. */
  text: string
}

interface OpenDialog {
  question: Question
  text: string
  press(choice: string): void
  remove(): void
}

const open: OpenDialog[] = []

/** Opens a dialog and waits for a choice. */
export function ask(question: Question): Promise<Answer> {
  return new Promise((resolve) => void openDialog(question, resolve))
}

/** Opens a dialog and calls `answered` once; the function returned closes it without an answer. */
export function openDialog(question: Question, answered: (answer: Answer) => void): () => void {
  const uncover = question.covers ? coverApp() : () => {}
  const chosen = settings().answers[question.service]
  if (chosen !== undefined && question.choices.includes(chosen)) {
    let closed = false
    queueMicrotask(() => {
      if (closed) return
      uncover()
      answered({ choice: chosen, text: question.text ?? '' })
    })
    return () => {
      closed = true
      uncover()
    }
  }

  const dialog: OpenDialog = {
    question,
    text: question.text ?? '',
    press(choice) {
      if (!open.includes(dialog)) return
      dialog.remove()
      answered({ choice, text: dialog.text })
    },
    remove() {
      const at = open.indexOf(dialog)
      if (at < 0) return
      open.splice(at, 1)
      erase()
      uncover()
    },
  }
  open.push(dialog)
  const erase = inBrowser
    ? drawDialog(question, dialog.press, (text) => {
        dialog.text = text
      })
    : () => {}
  return dialog.remove
}

export function openDialogs(): Dialog[] {
  return open.map(({ question, text }) => ({
    service: question.service,
    title: question.title,
    message: question.message ?? '',
    choices: [...question.choices],
    ...(question.text === undefined ? {} : { text }),
  }))
}

/** Answers the topmost dialog. */
export function answerDialog(choice: string, text?: string): void {
  const dialog = open.at(-1)
  if (!dialog) throw new Error('No dialog is open')
  const { title, choices } = dialog.question
  if (!choices.includes(choice)) {
    throw new Error(`The dialog "${title}" has no choice "${choice}", only: ${choices.join(', ')}`)
  }
  if (text !== undefined && dialog.question.text !== undefined) dialog.text = text
  dialog.press(choice)
}

/** The back button's effect on an open dialog; false when there is none. */
export function dismissDialog(): boolean {
  const dialog = open.at(-1)
  if (!dialog) return false
  if (dialog.question.dismiss !== undefined) dialog.press(dialog.question.dismiss)
  return true
}

onNewPhone(() => {
  for (const dialog of [...open]) dialog.remove()
})
