/** Builds the browser preview when it is out of date and serves it together with the sandbox back end. */
import { buildPreview, run } from './tools.ts'

const port = process.env.PORT || '4000'
await buildPreview()
console.log(`
  The app             http://localhost:${port}/
  In a phone's frame  http://localhost:${port}/phone
`)
process.exit(await run('node', ['sandbox/server.ts'], { PORT: port, APP: 'dist' }))
