/** Builds the app with the Android SDK and starts it on the connected phone or emulator. */
import { run } from './tools.ts'

process.exit(await run('expo', ['run:android', ...process.argv.slice(2)]))
