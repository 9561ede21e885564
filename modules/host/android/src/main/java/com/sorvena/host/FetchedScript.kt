package com.sorvena.host

import java.io.File
import java.security.MessageDigest

/** A script that doesn't get as far as its first screen is tried as often as this. */
private const val TRIES = 2

/**
 * The script that the app has fetched for itself. It lies beside the time at which the app was
 * installed, since a newly installed app brings a newer one, and the number of its starts that
 * have not come to an end.
 */
internal class FetchedScript(private val folder: File, private val installedAt: Long) {
  private val script = File(folder, "script")
  private val record = File(folder, "record")

  /** What the app starts from now; null means the script it was installed with. */
  fun toStart(): String? {
    val (time, tries) = read()
    if (!script.exists() || time != installedAt || tries >= TRIES) {
      folder.deleteRecursively()
      return null
    }
    write(tries + 1)
    return script.path
  }

  fun hasStarted() {
    if (script.exists()) write(0)
  }

  /** The running script may still be read from the old file, so that one is replaced, not changed. */
  fun install(source: File, digest: String) {
    folder.mkdirs()
    val copy = source.copyTo(File(folder, "copy"), overwrite = true)
    check(digestOf(copy) == digest) { "This is not the script that was checked" }
    write(0)
    check(copy.renameTo(script)) { "The script can't be put in place" }
  }

  private fun read(): List<Long> {
    val numbers = if (record.exists()) record.readText().split(' ') else emptyList()
    return List(2) { numbers.getOrNull(it)?.toLongOrNull() ?: 0 }
  }

  private fun write(tries: Long) = record.writeText("$installedAt $tries")
}

/** SHA-256 in hexadecimal digits. */
internal fun digestOf(file: File): String {
  val sum = MessageDigest.getInstance("SHA-256")
  file.forEachBlock { bytes, count -> sum.update(bytes, 0, count) }
  return sum.digest().joinToString("") { "%02x".format(it) }
}
