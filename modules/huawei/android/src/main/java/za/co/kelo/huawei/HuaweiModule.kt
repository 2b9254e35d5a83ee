package za.co.kelo.huawei

import android.content.Context
import android.content.pm.PackageManager
import com.huawei.hms.aaid.HmsInstanceId
import com.huawei.hms.api.ConnectionResult
import com.huawei.hms.api.HuaweiApiAvailability
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

private const val APP_ID = "com.huawei.hms.client.appid"
private const val TOKEN_EVENT = "onToken"

/** Push notifications on phones with Huawei's services in place of Google's. */
class HuaweiModule : Module() {
  private val context: Context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  /** Empty in builds without an app id. */
  private val appId: String
    get() = context.packageManager
      .getApplicationInfo(context.packageName, PackageManager.GET_META_DATA)
      .metaData?.getString(APP_ID).orEmpty().removePrefix("appid=")

  override fun definition() = ModuleDefinition {
    Name("Huawei")

    Events(TOKEN_EVENT)

    OnCreate { PushService.tokenArrived = ::tell }
    OnDestroy { PushService.tokenArrived = null }

    AsyncFunction("isAvailable") { minVersion: Int ->
      val services = HuaweiApiAvailability.getInstance().isHuaweiMobileServicesAvailable(context, minVersion)
      appId.isNotEmpty() && services == ConnectionResult.SUCCESS
    }

    // Older phones return no token here. They send it to `PushService`.
    AsyncFunction("requestToken") { scope: String ->
      val token = HmsInstanceId.getInstance(context).getToken(appId, scope)
      if (!token.isNullOrEmpty()) tell(token)
    }

    AsyncFunction("deleteToken") { scope: String ->
      if (appId.isNotEmpty()) HmsInstanceId.getInstance(context).deleteToken(appId, scope)
    }
  }

  private fun tell(token: String?) = sendEvent(TOKEN_EVENT, mapOf("token" to token))
}
