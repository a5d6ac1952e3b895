import { withMainActivity, type ConfigPlugin } from 'expo/config-plugins'

const override = `
  override fun onNewIntent(intent: android.content.Intent) {
    super.onNewIntent(intent)
    setIntent(intent)
  }
`

/** The attribution library reads a link from the activity's intent, which would stay the one of the launch. */
export const withNewIntent: ConfigPlugin = (config) =>
  withMainActivity(config, (mod) => {
    const { contents } = mod.modResults
    if (!contents.includes(override)) mod.modResults.contents = contents.replace(/\}\s*$/, `${override}}\n`)
    return mod
  })

export default withNewIntent
