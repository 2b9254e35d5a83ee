package za.co.kelo.privacy

import android.content.Context
import android.webkit.CookieManager
import android.webkit.WebStorage
import android.webkit.WebView
import com.facebook.drawee.backends.pipeline.Fresco
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Deletes the cookies, caches and files that Android stores for web pages and pictures. */
class AppPrivacyModule : Module() {
  private val context: Context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  override fun definition() = ModuleDefinition {
    Name("AppPrivacy")

    AsyncFunction("clear") {
      if (Fresco.hasBeenInitialized()) Fresco.getImagePipeline().clearCaches()
      val cookies = CookieManager.getInstance()
      cookies.removeAllCookies { cookies.flush() }
      WebStorage.getInstance().deleteAllData()
      // Web views store photos here that the member takes for a web page.
      context.getExternalFilesDir(null)?.deleteRecursively()
      // All web views share one cache, but only an instance can clear it.
      val view = WebView(context)
      view.clearCache(true)
      view.destroy()
    }.runOnQueue(Queues.MAIN)
  }
}
