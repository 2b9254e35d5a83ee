package za.co.kelo.traces

import android.content.Context
import android.webkit.CookieManager
import android.webkit.WebStorage
import android.webkit.WebView
import com.facebook.drawee.backends.pipeline.Fresco
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** What the phone keeps by itself of the sites and pictures that the app has shown. */
class TracesModule : Module() {
  private val context: Context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  override fun definition() = ModuleDefinition {
    Name("Traces")

    AsyncFunction("clear") {
      if (Fresco.hasBeenInitialized()) Fresco.getImagePipeline().clearCaches()
      val cookies = CookieManager.getInstance()
      cookies.removeAllCookies { cookies.flush() }
      WebStorage.getInstance().deleteAllData()
      // There a web view puts the pictures that the member takes for a site.
      context.getExternalFilesDir(null)?.deleteRecursively()
      // The cache is one for all web views, but only a web view can empty it.
      val view = WebView(context)
      view.clearCache(true)
      view.destroy()
    }.runOnQueue(Queues.MAIN)
  }
}
