package com.sorvena.host

import android.content.BroadcastReceiver
import android.content.Context
import android.content.Intent
import android.content.IntentFilter
import android.os.Build
import com.google.android.gms.auth.api.phone.SmsRetriever

/** Google's service, which shows the app one SMS if the person agrees. A phone without it stays silent. */
internal class SmsConsent(private val context: Context, private val ask: (Intent) -> Unit) :
  BroadcastReceiver() {

  fun start() {
    val filter = IntentFilter(SmsRetriever.SMS_RETRIEVED_ACTION)
    val sender = SmsRetriever.SEND_PERMISSION
    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.TIRAMISU) {
      context.registerReceiver(this, filter, sender, null, Context.RECEIVER_EXPORTED)
    } else {
      context.registerReceiver(this, filter, sender, null)
    }
    waitForNext()
  }

  /** Each call is good for one message, and for five minutes. */
  fun waitForNext() {
    SmsRetriever.getClient(context).startSmsUserConsent(null)
  }

  fun stop() = context.unregisterReceiver(this)

  override fun onReceive(context: Context, intent: Intent) {
    val question = intent.getParcelableExtra<Intent>(SmsRetriever.EXTRA_CONSENT_INTENT)
    if (question == null) waitForNext() else ask(question)
  }
}
