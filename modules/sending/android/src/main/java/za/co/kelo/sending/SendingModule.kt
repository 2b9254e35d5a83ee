package za.co.kelo.sending

import android.content.Context
import android.content.Intent
import android.os.Handler
import android.os.Looper
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

private const val PAUSE = 1_000L

/** Keeps requests running while the app is in the background. */
class SendingModule : Module() {
  private val context: Context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  private val service: Intent
    get() = Intent(context, SendingService::class.java)

  private val later = Handler(Looper.getMainLooper())
  private var requests = 0

  override fun definition() = ModuleDefinition {
    Name("Sending")

    AsyncFunction("begin") {
      requests += 1
      try {
        context.startService(service)
      } catch (away: IllegalStateException) {
        // Android starts no service for an app that has been in the background for minutes.
      }
      Unit
    }.runOnQueue(Queues.MAIN)

    // Waits a moment, since another request may follow: a claim is sent after its documents.
    AsyncFunction("end") {
      requests -= 1
      later.postDelayed({ if (requests == 0) context.stopService(service) }, PAUSE)
      Unit
    }.runOnQueue(Queues.MAIN)

    OnDestroy { later.removeCallbacksAndMessages(null) }
  }
}
