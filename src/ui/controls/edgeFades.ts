/** Which ends of a scrolling row hide something. */
export function edgeFades({ box, content, offset }: { box: number; content: number; offset: number }) {
  return { left: offset > 0, right: content > box + 1 && offset < content - box - 1 }
}
