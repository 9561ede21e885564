package com.sorvena.host

import android.content.Context
import android.content.Intent
import android.content.SharedPreferences
import android.net.Uri
import android.webkit.CookieManager
import com.google.android.gms.auth.api.phone.SmsRetriever
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import java.io.File

private const val READ_SMS = 7451

/** The app's own preferences file, in which its former version stored its settings. */
internal fun preferencesOf(context: Context): SharedPreferences =
  context.getSharedPreferences("${context.packageName}_preferences", Context.MODE_PRIVATE)

/** The native functions and events that the app's script uses. */
class HostModule : Module() {
  private val context: Context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  private var sms: SmsConsent? = null
  private var wasLeft = false

  override fun definition() = ModuleDefinition {
    Name("SorvenaHost")
    Events("onPushMessage", "onSmsCode")

    AsyncFunction("digest") { address: String -> digestOf(fileAt(address)) }

    AsyncFunction("installScript") { address: String, digest: String ->
      fetchedScript(context).install(fileAt(address), digest)
    }

    AsyncFunction("scriptHasStarted") { fetchedScript(context).hasStarted() }

    Function("lastScript") { fetchedScript(context).digest() }

    Function("getPreference") { key: String -> preferencesOf(context).all[key]?.toString() }

    Function("getPreferences") { preferencesOf(context).all.mapValues { it.value.toString() } }

    Function("setPreference") { key: String, value: String ->
      preferencesOf(context).edit().putString(key, value).apply()
    }

    AsyncFunction("setCookie") { url: String, text: String ->
      CookieManager.getInstance().run {
        setCookie(url, text)
        // Otherwise the change could be lost when the app ends, and a deleted cookie would return.
        flush()
      }
    }

    OnStartObserving("onSmsCode") {
      sms = SmsConsent(context, ::ask).also { it.start() }
    }

    OnStopObserving("onSmsCode") { stopReading() }

    OnActivityResult { _, (requestCode, _, data) ->
      if (requestCode == READ_SMS) {
        sms?.waitForNext()
        val message = data?.getStringExtra(SmsRetriever.EXTRA_SMS_MESSAGE).orEmpty()
        codeIn(message)?.let { sendEvent("onSmsCode", mapOf("code" to it)) }
      }
    }

    OnActivityEntersForeground { inFront = this@HostModule }
    OnActivityEntersBackground {
      leaveFront()
      if (!wasLeft) runCatching { fetchedScript(context).wasLeft() }
      wasLeft = true
    }

    OnDestroy {
      leaveFront()
      stopReading()
    }
  }

  /** The consent dialog needs the app in the foreground; in the background the SMS is skipped. */
  private fun ask(question: Intent) {
    val activity = appContext.currentActivity
    if (inFront == this && activity != null) activity.startActivityForResult(question, READ_SMS)
    else sms?.waitForNext()
  }

  private fun stopReading() {
    sms?.stop()
    sms = null
  }

  private fun leaveFront() {
    if (inFront == this) inFront = null
  }

  companion object {
    @Volatile
    private var inFront: HostModule? = null

    /** Returns false if the app is not in the foreground to receive the message. */
    internal fun handOver(message: Map<String, String>): Boolean {
      val module = inFront ?: return false
      module.sendEvent("onPushMessage", message)
      return true
    }
  }
}

private fun fileAt(address: String) = File(requireNotNull(Uri.parse(address).path))
