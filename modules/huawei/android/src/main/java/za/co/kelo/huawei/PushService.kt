package za.co.kelo.huawei

import android.os.Bundle
import com.huawei.hms.push.HmsMessageService

/** The phone starts this service with each new token, whether or not the app is open. */
class PushService : HmsMessageService() {
  override fun onNewToken(token: String?, bundle: Bundle?) {
    tokenArrived?.invoke(token)
  }

  companion object {
    /** Null while nobody in the app listens. */
    @Volatile
    var tokenArrived: ((String?) -> Unit)? = null
  }
}
