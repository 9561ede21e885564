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

/** Expo's autolinking finds this class by its name when the app is built. */
class HostPackage : Package {
  override fun createReactNativeHostHandlers(context: Context): List<ReactNativeHostHandler> =
    listOf(ScriptChoice(context), SentOnce())
}

private class ScriptChoice(private val context: Context) : ReactNativeHostHandler {
  /** Called at each start and reload. In development the script comes from the bundler. */
  override fun getJSBundleFile(useDeveloperSupport: Boolean): String? {
    if (useDeveloperSupport) return null
    return try {
      fetchedScript(context).toStart()
    } catch (e: Exception) {
      Log.e("Sorvena", "The fetched script can't be used", e)
      null
    }
  }

  /** If there is a handler, Expo does not throw the script's errors itself. */
  override fun onReactInstanceException(useDeveloperSupport: Boolean, exception: Exception) {
    throw exception
  }
}
