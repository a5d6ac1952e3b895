/*
 * Starts the sandbox server with settings from the environment and ends the process with code 1
 * when the start fails.
 */
import { startServer } from './machinery/startServer.ts'

/**
 * An empty PORT also falls back to 4000.
 */
const port = Number(process.env.PORT || 4000)
const app = process.env.APP ?? 'dist'
const proofSeed = Number(process.env.PROOF_SEED ?? 0)

try {
  await startServer({ port, app, proofSeed })
} catch (error) {
  const isTaken = error instanceof Error && 'code' in error && error.code === 'EADDRINUSE'
  console.error(isTaken ? `Port ${port} is taken. Choose another one with PORT.` : error)
  process.exit(1)
}
