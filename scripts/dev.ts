/** The browser preview with hot reload, and the sandbox back end behind the same address. */
import { run } from './tools.ts'

const port = process.env.PORT || '4000'
const sandbox = run('node', ['--watch-preserve-output', '--watch', 'sandbox/server.ts'], { PORT: port })
const preview = run('expo', ['start', '--web'], { SANDBOX_PORT: port })
process.exit(await Promise.race([sandbox, preview]))
