package com.sorvena.host

import android.content.BroadcastReceiver
import android.content.Context
import android.content.Intent
import android.content.IntentFilter
import android.os.Build
import com.google.android.gms.auth.api.phone.SmsRetriever

/** Reads an SMS with Google's consent service, if the phone has it and the user agrees. */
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

  /** Each call covers one message, and expires after five minutes. */
  fun waitForNext() {
    SmsRetriever.getClient(context).startSmsUserConsent(null)
  }

  fun stop() = context.unregisterReceiver(this)

  override fun onReceive(context: Context, intent: Intent) {
    val question = intent.getParcelableExtra<Intent>(SmsRetriever.EXTRA_CONSENT_INTENT)
    if (question == null) waitForNext() else ask(question)
  }
}
