import { AndroidConfig, CodeGenerator, withMainActivity, type ConfigPlugin } from 'expo/config-plugins'

const imports = [
  'android.content.Intent',
  'android.os.SystemClock',
  'expo.modules.notifications.service.delegates.ExpoNotificationLifecycleListener',
]

const start = `\
    // Restored, or picked from the recent apps: the system then repeats the link or push message of the first start.
    val isRestored = savedInstanceState != null
    if (isRestored || intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0) forgetIntent()
    // The script starts again with an update.
    reactHost.addBeforeDestroyListener(beforeRestart)`

const members = `\
  private val created = SystemClock.elapsedRealtime()

  // A start that finds an update has not opened its link yet. Later updates are offered after a minute at least.
  private val beforeRestart: () -> Unit = { if (SystemClock.elapsedRealtime() - created >= 60_000) forgetIntent() }

  private fun forgetIntent() {
    intent = Intent(Intent.ACTION_MAIN)
  }

  override fun onDestroy() {
    reactHost.removeBeforeDestroyListener(beforeRestart)
    super.onDestroy()
  }

  override fun onNewIntent(intent: Intent) {
    // The libraries read a link from the activity, which would keep the one of its start.
    setIntent(intent)
    if (reactActivityDelegate.onNewIntent(intent)) return
    // Until the app has loaded, no library is told: a tapped push message would be lost.
    super.onNewIntent(intent)
    ExpoNotificationLifecycleListener().onNewIntent(intent)
  }`

/** A link or a tapped push message opens its page, whatever state the app is in, and opens it once. */
export const withNewIntent: ConfigPlugin = (config) =>
  withMainActivity(config, (mod) => {
    const add = (tag: string, newSrc: string, anchor: RegExp, offset: number) => {
      const src = mod.modResults.contents
      const { contents } = CodeGenerator.mergeContents({ src, newSrc, tag, anchor, offset, comment: '//' })
      mod.modResults.contents = contents
    }
    add('start-intent', start, /fun onCreate\(/, 1)
    add('new-intent', members, /^\}/, 0)
    mod.modResults.contents = AndroidConfig.CodeMod.addImports(mod.modResults.contents, imports, false)
    return mod
  })

export default withNewIntent
