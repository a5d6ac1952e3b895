/** An answer that is more than a JSON value with status 200. */
export class Reply {
  readonly status: number
  readonly type: string
  readonly headers: Record<string, string>
  /** Sent as JSON when the type says so, else as it is. */
  readonly body: unknown

  constructor(
    body: unknown,
    { status = 200, type = 'application/json', headers = {} }: Partial<Omit<Reply, 'body' | 'content'>> = {},
  ) {
    this.body = body
    this.status = status
    this.type = type
    this.headers = headers
  }

  get content(): string | Buffer {
    // Compares the exact type: with a charset added, as for JSON files from disk, the body is sent
    // as it is and not encoded again.
    if (this.type === 'application/json') return JSON.stringify(this.body)
    // A Buffer must not pass through `String`, which would decode it as UTF-8 and spoil images and
    // fonts.
    return Buffer.isBuffer(this.body) ? this.body : String(this.body)
  }
}

/**
 * Both arguments go into the markup unchanged, so callers escape plain text with `escapeHtml`
 * first.
 */
export const page = (title: string, content: string): Reply =>
  new Reply(
    `<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${title}</title><style>body{font:16px/1.5 system-ui;margin:24px;max-width:640px;overflow-wrap:anywhere}
button{font:inherit;padding:8px 16px;margin:0 8px 8px 0}dt{color:#666}dd{margin:0 0 8px}</style>
<h1>${title}</h1>${content}</html>`,
    { type: 'text/html; charset=utf-8' },
  )

/**
 * One pass over the text, so the `&` of an inserted `&#60;` isn't escaped again.
 */
export const escapeHtml = (text: string): string => text.replace(/[&<>"']/g, (c) => `&#${c.charCodeAt(0)};`)
