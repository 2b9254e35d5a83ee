package za.co.kelo.sending

import android.app.Service
import android.content.Intent
import android.os.IBinder

/** Does nothing by itself: as long as it is there, the phone does not freeze an app that has left the screen. */
class SendingService : Service() {
  override fun onBind(intent: Intent?): IBinder? = null

  override fun onStartCommand(intent: Intent?, flags: Int, startId: Int): Int = START_NOT_STICKY
}
