package app.velmo.secureclipboard

import android.content.ClipData
import android.content.ClipboardManager
import android.content.Context
import android.os.Build
import android.os.Handler
import android.os.Looper
import android.os.PersistableBundle
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import expo.modules.kotlin.records.Field
import expo.modules.kotlin.records.Record

private const val LABEL = "Velmo"

// The value of ClipDescription.EXTRA_IS_SENSITIVE, which keyboards also heed before Android 13.
private const val IS_SENSITIVE = "android.content.extra.IS_SENSITIVE"

/** Android has no way to keep a copy on the device, so `localOnly` is not read. */
class SecureCopy : Record {
  @Field
  var ttlSeconds: Int = 0

  @Field
  var isSensitive: Boolean = false
}

class SecureClipboardModule : Module() {
  private val handler = Handler(Looper.getMainLooper())

  /** The clipboard that holds a secure copy. Kept, so that the clearing outlives a restart of the script. */
  private var holder: ClipboardManager? = null

  override fun definition() = ModuleDefinition {
    Name("SecureClipboard")

    AsyncFunction("setStringAsync") { text: String, options: SecureCopy ->
      val context = appContext.reactContext ?: throw Exceptions.ReactContextLost()
      val clipboard = context.getSystemService(Context.CLIPBOARD_SERVICE) as ClipboardManager
      val clip = ClipData.newPlainText(LABEL, text)
      clip.description.extras = PersistableBundle().apply { putBoolean(IS_SENSITIVE, options.isSensitive) }
      clipboard.setPrimaryClip(clip)
      cancelPending()
      holder = clipboard
      if (options.ttlSeconds > 0) handler.postDelayed({ clearPending() }, options.ttlSeconds * 1000L)
      return@AsyncFunction true
    }.runOnQueue(Queues.MAIN)

    AsyncFunction<Unit>("clearPendingAsync") { clearPending() }.runOnQueue(Queues.MAIN)

    AsyncFunction<Unit>("cancelPendingAsync") { cancelPending() }.runOnQueue(Queues.MAIN)
  }

  private fun cancelPending() {
    handler.removeCallbacksAndMessages(null)
    holder = null
  }

  private fun clearPending() {
    val clipboard = holder ?: return
    cancelPending()
    // What the user has copied since stays. In the background Android does not tell: then the secret comes first.
    val current = clipboard.primaryClipDescription
    if (current != null && current.label?.toString() != LABEL) return
    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.P) {
      clipboard.clearPrimaryClip()
    } else {
      clipboard.setPrimaryClip(ClipData.newPlainText(null, ""))
    }
  }
}
