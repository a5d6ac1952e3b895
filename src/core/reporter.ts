type Level = 'fatal' | 'error' | 'warning' | 'log' | 'info' | 'debug'

/** What the lower rooms may tell the error-reporting service. No call ever throws. */
export interface Reporter {
  captureMessage(text: string, level?: Level): void
  captureException(error: unknown, hint?: { extra?: Record<string, unknown> }): void
  addBreadcrumb(breadcrumb: { category?: string; message?: string; level?: Level }): void
}

let current: Reporter | undefined

/** The monitoring room registers the real service here when it is loaded. */
export function setReporter(reporter: Reporter): void {
  current = reporter
}

export const reporter: Reporter = {
  captureMessage: (text, level) => current?.captureMessage(text, level),
  captureException: (error, hint) => current?.captureException(error, hint),
  addBreadcrumb: (breadcrumb) => current?.addBreadcrumb(breadcrumb),
}
