/*
 * Runs the HTTP server that answers both for the built app and for the backend. Preflights end at
 * once, paths under `/api` and `/sandbox` become an `Incoming` for the backend, and all others go
 * to the static files. After a backend call the answer is held back for the requested delay, noted
 * in the journal entry and then sent, or the connection is cut if there is no reply.
 */
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import { setTimeout as sleep } from 'node:timers/promises'

import { createBackend, type Incoming } from './backend.ts'
import { serveApp } from './staticFiles.ts'

export interface ServerSettings {
  /** A free one when 0. */
  port?: number
  /** Folder of the built app. */
  app?: string
  /** 32-bit seed of the login proof, equal to the app's. */
  proofSeed?: number
}

export interface RunningServer {
  url: string
  close(): Promise<void>
}

async function readBody(request: IncomingMessage): Promise<unknown> {
  const chunks: Buffer[] = []
  for await (const chunk of request) chunks.push(Buffer.from(chunk))
  const text = Buffer.concat(chunks).toString()
  // An empty body counts as null.
  if (!text) return null
  try {
    return JSON.parse(text)
  } catch {
    // Broken JSON goes on as text, so that the backend can refuse it with a proper answer.
    return text
  }
}

/** Development servers on other origins may call, credentials included. */
function allowOrigin(request: IncomingMessage, response: ServerResponse) {
  const { origin, 'access-control-request-headers': asked } = request.headers
  if (!origin) return
  // The origin is repeated because browsers don't accept `*` together with credentials. The answer
  // thus differs by origin, which `Vary` tells caches.
  response.setHeader('Access-Control-Allow-Origin', origin)
  response.setHeader('Access-Control-Allow-Credentials', 'true')
  response.setHeader('Access-Control-Allow-Methods', 'GET, POST, PUT, PATCH, DELETE')
  response.setHeader('Access-Control-Expose-Headers', 'x-vl-sid, content-disposition')
  response.setHeader('Vary', 'Origin')
  if (asked) response.setHeader('Access-Control-Allow-Headers', asked)
}

function decodePath(path: string): string {
  try {
    return decodeURIComponent(path)
  } catch {
    // A malformed escape such as `%zz` makes the decoding throw; the path is then used undecoded.
    return path
  }
}

export async function startServer({
  port = 0,
  app = 'dist',
  proofSeed = 0,
}: ServerSettings = {}): Promise<RunningServer> {
  const backend = createBackend(proofSeed)

  async function answer(request: IncomingMessage, response: ServerResponse) {
    allowOrigin(request, response)
    const { method = 'GET', headers } = request
    if (method === 'OPTIONS') return void response.writeHead(204).end()

    const started = performance.now()
    const origin = `http://${headers.host ?? 'localhost'}`
    const url = new URL(request.url ?? '/', 'http://localhost')
    const path = decodePath(url.pathname)
    const send = (status: number, type: string, more: Record<string, string>, content: string | Buffer) => {
      response.statusCode = status
      for (const [name, value] of Object.entries({ 'Content-Type': type, ...more }))
        response.setHeader(name, value)
      // HEAD gets the same status and headers, but no content.
      response.end(method === 'HEAD' ? undefined : content)
    }

    // `/api` and `/api/x` go to the backend, while `/apix` belongs to the app.
    if (!/^\/(api|sandbox)(\/|$)/.test(path)) {
      const reply = await serveApp(app, path)
      return send(reply.status, reply.type, reply.headers, reply.content)
    }

    const incoming: Incoming = {
      method,
      path: path.replace(/(?<=.)\/$/, ''),
      query: Object.fromEntries(url.searchParams),
      headers: Object.fromEntries(Object.entries(headers).map(([name, value]) => [name, String(value)])),
      body: await readBody(request),
      origin,
    }
    const { reply, delay, entry } = await backend(incoming)
    if (delay) await sleep(delay)
    // Taken after the sleep, so the time includes the delay.
    if (entry) entry.took = Math.round(performance.now() - started)
    // Leaves before the status is written, so the entry keeps its 0 when no answer gets through.
    if (!reply || response.destroyed) return void response.destroy()
    if (entry) {
      entry.status = reply.status
      entry.answer = reply.body
    }
    send(reply.status, reply.type, reply.headers, reply.content)
  }

  const server = createServer((request, response) => {
    answer(request, response).catch((error: unknown) => {
      // The client has gone away in the middle of its request.
      if (!request.destroyed) console.error(error)
      response.destroy()
    })
  })
  // Clients close their idle connections. Closed from here, one could go just as a request is sent on it.
  server.keepAliveTimeout = 0
  // A failure to listen, such as a taken port, arrives as an event and not as an exception; here
  // it rejects the start.
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject)
    server.listen(port, resolve)
  })
  // With port 0 the system picks the port, which is known only once the server listens.
  const address = server.address() as AddressInfo
  return {
    url: `http://localhost:${address.port}`,
    close: () =>
      new Promise((resolve) => {
        server.close(() => resolve())
        // `close` waits for open connections to end. Cutting them keeps a client's idle connection
        // from holding it up.
        server.closeAllConnections()
      }),
  }
}
