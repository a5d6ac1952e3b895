export interface RichTextPiece {
  text: string
  /** The name of the tag pair that encloses the text; absent for plain text. */
  tag?: string
}

/** Splits a message at its tag pairs. What is no complete pair stays plain text, angle brackets included. */
export function splitRichText(message: string): RichTextPiece[] {
  const pieces: RichTextPiece[] = []
  let end = 0
  for (const match of message.matchAll(/<(\w+)>([^<]*)<\/\1>/g)) {
    const [pair, tag, text = ''] = match
    if (match.index > end) pieces.push({ text: message.slice(end, match.index) })
    pieces.push({ tag, text })
    end = match.index + pair.length
  }
  if (end < message.length) pieces.push({ text: message.slice(end) })
  return pieces
}
