/**
 * Turns an error code into all that a client is told about a failed request. The constructor looks
 * up status and text by code, falling back to 400 and to a sentence made from the code itself, and
 * `body` shapes the record to send.
 */
const statuses: Record<string, number> = {
  not_authenticated: 401,
  object_doesnt_exists: 404,
  endpoint_not_found: 404,
  captcha_required: 429,
  internal_error: 500,
}

// Where the code itself reads badly.
const texts: Record<string, string> = {
  not_authenticated: 'Please sign in.',
  object_doesnt_exists: 'There is no such object.',
  endpoint_not_found: 'There is no such endpoint.',
  password_rest_process_expired: 'The password reset has expired.',
  tfa_required: 'Please enter the code of your authenticator.',
  positive_decimal: 'Please enter an amount above 0.',
}

interface Particulars {
  message?: string
  field?: string
  params?: Record<string, string>
}

/**
 * 'bad_request' becomes 'Bad request.', and 'field_validation_error' loses its ending and becomes
 * 'Field validation.'.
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
    super(particulars.message ?? texts[code] ?? sentence(code))
    this.code = code
    this.status = statuses[code] ?? 400
    this.particulars = particulars
  }

  get body() {
    // `message` stands last so that the text chosen in the constructor also replaces a `message`
    // given as undefined.
    return { error: { code: this.code, ...this.particulars, message: this.message } }
  }
}
