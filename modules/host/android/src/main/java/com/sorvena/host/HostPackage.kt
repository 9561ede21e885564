package com.sorvena.host

import android.content.Context
import android.util.Log
import expo.modules.core.interfaces.Package
import expo.modules.core.interfaces.ReactNativeHostHandler
import java.io.File

internal fun fetchedScript(context: Context): FetchedScript {
  val app = context.packageManager.getPackageInfo(context.packageName, 0)
  return FetchedScript(File(context.filesDir, "fetched-script"), app.lastUpdateTime)
}

/** Found by its name when the app is built. */
class HostPackage : Package {
  override fun createReactNativeHostHandlers(context: Context): List<ReactNativeHostHandler> =
    listOf(ScriptChoice(context), SentOnce())
}

private class ScriptChoice(private val context: Context) : ReactNativeHostHandler {
  /** Asked at every start and restart. While developing the script comes from the bundler. */
  override fun getJSBundleFile(useDeveloperSupport: Boolean): String? {
    if (useDeveloperSupport) return null
    return try {
      fetchedScript(context).toStart()
    } catch (e: Exception) {
      Log.e("Sorvena", "The fetched script can't be used", e)
      null
    }
  }

  /** Where there is a handler, nobody else lets the app end for a failure. */
  override fun onReactInstanceException(useDeveloperSupport: Boolean, exception: Exception) {
    throw exception
  }
}
