package za.co.kelo.huawei

import android.os.Bundle
import com.huawei.hms.push.HmsMessageService

/** Android starts this service for each new token, even when the app is closed. */
class PushService : HmsMessageService() {
  override fun onNewToken(token: String?, bundle: Bundle?) {
    tokenArrived?.invoke(token)
  }

  companion object {
    /** Null while the app isn't listening. */
    @Volatile
    var tokenArrived: ((String?) -> Unit)? = null
  }
}
