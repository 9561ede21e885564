package com.sorvena.host

import android.app.PendingIntent
import android.content.pm.PackageManager
import androidx.core.app.NotificationCompat
import androidx.core.app.NotificationManagerCompat
import com.google.firebase.messaging.FirebaseMessagingService
import com.google.firebase.messaging.RemoteMessage

private const val CHANNEL = "default"
private const val ACCENT_COLOR = 0xFFFBA740

/** In the foreground the script gets push messages; in the background this service shows them. */
class PushService : FirebaseMessagingService() {
  override fun onMessageReceived(remoteMessage: RemoteMessage) {
    val data = remoteMessage.data
    if (HostModule.handOver(data)) return
    val person = preferencesOf(this).getString("USER_SID", null)
    if (isFor(person, data)) show(remoteMessage.messageId.orEmpty(), data["title"], data["body"])
  }

  private fun show(id: String, title: String?, body: String?) {
    val app = packageManager.getApplicationInfo(packageName, PackageManager.GET_META_DATA)
    val icon = app.metaData?.getInt("expo.modules.notifications.default_notification_icon") ?: 0
    val builder = NotificationCompat.Builder(this, CHANNEL)
    builder.setSmallIcon(if (icon == 0) app.icon else icon)
    builder.color = ACCENT_COLOR.toInt()
    builder.setContentTitle(title)
    builder.setContentText(body)
    builder.setStyle(NotificationCompat.BigTextStyle().bigText(body))
    builder.setAutoCancel(true)
    // Only used by Android versions without notification channels.
    builder.setPriority(NotificationCompat.PRIORITY_HIGH)
    builder.setDefaults(NotificationCompat.DEFAULT_ALL)
    packageManager.getLaunchIntentForPackage(packageName)?.let {
      val open = PendingIntent.getActivity(this, 0, it, PendingIntent.FLAG_IMMUTABLE)
      builder.setContentIntent(open)
    }
    NotificationManagerCompat.from(this).notify(id, 0, builder.build())
  }
}
