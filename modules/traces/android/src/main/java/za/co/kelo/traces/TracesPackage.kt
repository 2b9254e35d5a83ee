package za.co.kelo.traces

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

/** Found by its name, and asked before the app's own code runs. */
class TracesPackage : Package {
  override fun createApplicationLifecycleListeners(context: Context): List<ApplicationLifecycleListener> =
    listOf(WithoutHttpCache())

  override fun createReactActivityLifecycleListeners(activityContext: Context): List<ReactActivityLifecycleListener> =
    listOf(WithoutRecentPicture())
}

/** The toolkit's own client keeps replies on the disk, whatever the app asks of it. */
private class WithoutHttpCache : ApplicationLifecycleListener {
  override fun onCreate(application: Application) {
    OkHttpClientProvider.setOkHttpClientFactory { OkHttpClientProvider.createClientBuilder().build() }
  }
}

/** The list of recent apps would show the last page, with health and money on it. */
private class WithoutRecentPicture : ReactActivityLifecycleListener {
  private val canSaySo = Build.VERSION.SDK_INT >= Build.VERSION_CODES.TIRAMISU

  override fun onCreate(activity: Activity, savedInstanceState: Bundle?) {
    if (canSaySo) activity.setRecentsScreenshotEnabled(false)
  }

  // Older phones take no picture of a page that forbids every picture. The member may take her own while she is here.
  override fun onPause(activity: Activity) {
    if (!canSaySo) activity.window.addFlags(WindowManager.LayoutParams.FLAG_SECURE)
  }

  override fun onResume(activity: Activity) {
    if (!canSaySo) activity.window.clearFlags(WindowManager.LayoutParams.FLAG_SECURE)
  }
}
