/**
 * Turns an error code into an HTTP status and a JSON body. A Refusal takes its message from the
 * particulars or else builds one from the code.
 */
const statuses: Record<string, number> = {
  not_authenticated: 401,
  object_doesnt_exists: 404,
  endpoint_not_found: 404,
  captcha_required: 429,
  internal_error: 500,
}

interface Particulars {
  message?: string
  field?: string
  params?: Record<string, string>
}

/**
 * 'field_validation_error' becomes "Field validation."
 */
const sentence = (code: string): string => {
  const words = code
    .toLowerCase()
    .replace(/_error$/, '')
    .replaceAll('_', ' ')
  return words.charAt(0).toUpperCase() + words.slice(1) + '.'
}

/** Thrown by whoever finds that a request can't be served; reaches the client as an error record. */
export class Refusal extends Error {
  readonly code: string
  readonly status: number
  readonly particulars: Particulars

  constructor(code: string, particulars: Particulars = {}) {
    super(particulars.message ?? sentence(code))
    this.code = code
    // A code missing from the table above counts as a bad request.
    this.status = statuses[code] ?? 400
    this.particulars = particulars
  }

  get body() {
    // The message comes last, so an undefined one in the particulars can't displace it.
    return { error: { code: this.code, ...this.particulars, message: this.message } }
  }
}
