package za.co.kelo.sending

import android.app.Service
import android.content.Intent
import android.os.IBinder

/** Empty on purpose: while a service runs, Android doesn't freeze the app in the background. */
class SendingService : Service() {
  override fun onBind(intent: Intent?): IBinder? = null

  override fun onStartCommand(intent: Intent?, flags: Int, startId: Int): Int = START_NOT_STICKY
}
