/** The page of controls with hot reload: everything of `src/ui` in its states, themes and languages. */
import { run } from './tools.ts'

process.exit(await run('expo', ['start', '--web'], { EXPO_PUBLIC_ROUTES: './controls/routes' }))
