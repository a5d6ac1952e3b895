import { readFile } from 'node:fs/promises'
import { extname, join } from 'node:path'

import { Reply } from './reply.ts'

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.otf': 'font/otf',
  '.woff2': 'font/woff2',
  '.wasm': 'application/wasm',
}

/** The built app: a file, a page of that name, or the app's own page for every route within it. */
export async function serveApp(folder: string, path: string): Promise<Reply> {
  // A path that leads out of the folder is resolved against its root.
  const name = join('/', path)
  const candidates = extname(name) ? [name] : [name, `${name}.html`, '/index.html']
  for (const candidate of candidates) {
    const content = await readFile(join(folder, candidate)).catch(() => null)
    if (content) return new Reply(content, { type: types[extname(candidate)] ?? 'application/octet-stream' })
  }
  return new Reply('Not found', { status: 404, type: 'text/plain; charset=utf-8' })
}
