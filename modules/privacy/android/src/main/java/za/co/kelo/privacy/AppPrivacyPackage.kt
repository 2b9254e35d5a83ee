package za.co.kelo.privacy

import android.app.Activity
import android.app.Application
import android.content.Context
import android.os.Build
import android.os.Bundle
import android.view.WindowManager
import com.facebook.react.modules.network.OkHttpClientProvider
import expo.modules.core.interfaces.ApplicationLifecycleListener
import expo.modules.core.interfaces.Package
import expo.modules.core.interfaces.ReactActivityLifecycleListener

/** Found by its name. Its listeners run before the app's JavaScript. */
class AppPrivacyPackage : Package {
  override fun createApplicationLifecycleListeners(context: Context): List<ApplicationLifecycleListener> =
    listOf(WithoutHttpCache())

  override fun createReactActivityLifecycleListeners(activityContext: Context): List<ReactActivityLifecycleListener> =
    listOf(WithoutRecentPicture())
}

/** React Native's default HTTP client caches replies on disk. This one has no cache. */
private class WithoutHttpCache : ApplicationLifecycleListener {
  override fun onCreate(application: Application) {
    OkHttpClientProvider.setOkHttpClientFactory { OkHttpClientProvider.createClientBuilder().build() }
  }
}

/** Hides the app's last page, with health and money on it, in the list of recent apps. */
private class WithoutRecentPicture : ReactActivityLifecycleListener {
  private val canSaySo = Build.VERSION.SDK_INT >= Build.VERSION_CODES.TIRAMISU

  override fun onCreate(activity: Activity, savedInstanceState: Bundle?) {
    if (canSaySo) activity.setRecentsScreenshotEnabled(false)
  }

  // Before Android 13 only FLAG_SECURE hides the page. It also blocks screenshots, so it is set only in the background.
  override fun onPause(activity: Activity) {
    if (!canSaySo) activity.window.addFlags(WindowManager.LayoutParams.FLAG_SECURE)
  }

  override fun onResume(activity: Activity) {
    if (!canSaySo) activity.window.clearFlags(WindowManager.LayoutParams.FLAG_SECURE)
  }
}
