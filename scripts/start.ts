/** Builds the browser preview when it is out of date and serves it together with the sandbox back end. */
import { buildPreview } from './tools.ts'

process.env.PROOF_SEED ??= process.env.VELMO_PROOF_SEED
await buildPreview()
await import('../sandbox/server.ts')

const url = `http://localhost:${process.env.PORT || 4000}`
console.log(url)
console.log(`${url}/phone  in a phone's frame, beside its panel`)
