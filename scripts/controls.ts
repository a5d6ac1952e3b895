/** The page of controls with hot reload: everything of `src/ui` in its states, themes and languages. */
import { run } from './tools.ts'

const port = process.env.PORT ? ['--port', process.env.PORT] : []
process.exit(await run('expo', ['start', '--web', ...port], { EXPO_PUBLIC_ROUTES: './controls/routes' }))
