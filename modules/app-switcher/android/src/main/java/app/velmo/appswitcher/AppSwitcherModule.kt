package app.velmo.appswitcher

import android.graphics.Color
import android.graphics.drawable.ColorDrawable
import android.os.Build
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Keeps the app's content out of the picture that the app switcher shows. Screenshots stay allowed. */
class AppSwitcherModule : Module() {
  private var hidden = false

  override fun definition() = ModuleDefinition {
    Name("AppSwitcher")

    AsyncFunction("setHiddenAsync") { value: Boolean ->
      hidden = value
      update(leaving = false)
    }.runOnQueue(Queues.MAIN)

    // Also for an activity that the system has made anew.
    OnActivityEntersForeground { update(leaving = false) }

    OnActivityEntersBackground { update(leaving = true) }
  }

  private fun update(leaving: Boolean) {
    val activity = appContext.currentActivity ?: return
    activity.runOnUiThread {
      if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.TIRAMISU) {
        activity.setRecentsScreenshotEnabled(!hidden)
      } else {
        // Not FLAG_SECURE: taking that back on return would also lift the guard of a screen with secrets.
        activity.window.decorView.foreground = if (hidden && leaving) ColorDrawable(Color.BLACK) else null
      }
    }
  }
}
