/** The browser preview with hot reload. It passes requests on to the sandbox back end, which has the next port. */
import { run } from './tools.ts'

const port = Number(process.env.PORT || 4000)
const backend = String(port + 1)
const sandbox = run('node', ['--watch-preserve-output', '--watch', 'sandbox/server.ts'], { PORT: backend })
const preview = run('expo', ['start', '--web', '--port', String(port)], { SANDBOX_PORT: backend })
process.exit(await Promise.race([sandbox, preview]))
