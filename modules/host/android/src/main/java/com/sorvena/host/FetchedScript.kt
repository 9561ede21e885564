package com.sorvena.host

import java.io.File
import java.security.MessageDigest

/** A start without a first screen adds this to the failure count, or 1 if the user left the app. */
private const val FAILED_START = 2
private const val TOO_MANY = 4

/**
 * The script that the app has downloaded as an update. A record beside it stores when the app was
 * installed (a newly installed app contains a newer script), a count of failed starts, and the
 * script's digest, which is kept when the script is deleted.
 */
internal class FetchedScript(private val folder: File, private val installedAt: Long) {
  private class Record(val installedAt: Long, val failures: Int, val digest: String)

  private val script = File(folder, "script")
  private val recordFile = File(folder, "record")

  /** Path of the script to start; null for the one that was installed with the app. */
  fun toStart(): String? {
    val record = read()
    if (record?.installedAt != installedAt) folder.deleteRecursively()
    else if (record.failures >= TOO_MANY) script.delete()
    if (record == null || !script.exists()) return null
    write(record.failures + FAILED_START, record.digest)
    return script.path
  }

  fun hasStarted() = count { 0 }

  /** Leaving the app while it starts is only half a failure. Must be called once per start. */
  fun wasLeft() = count { if (it == 0) 0 else it - 1 }

  /** The digest of the last update, even if its script was deleted because it failed to start. */
  fun digest(): String? = read()?.digest

  /** Replaces the old file instead of changing it, since the running app may still read from it. */
  fun install(source: File, digest: String) {
    folder.mkdirs()
    val copy = source.copyTo(File(folder, "copy"), overwrite = true)
    check(digestOf(copy) == digest) { "This is not the script that was checked" }
    check(copy.renameTo(script)) { "The script can't be put in place" }
    write(0, digest)
  }

  private fun count(change: (Int) -> Int) {
    val record = read()
    if (record != null && script.exists()) write(change(record.failures), record.digest)
  }

  private fun read(): Record? {
    if (!recordFile.exists()) return null
    val parts = recordFile.readText().split(' ')
    val time = parts[0].toLongOrNull() ?: return null
    val failures = parts.getOrNull(1)?.toIntOrNull() ?: return null
    return Record(time, failures, parts.getOrNull(2) ?: return null)
  }

  private fun write(failures: Int, digest: String) =
    recordFile.writeText("$installedAt $failures $digest")
}

/** SHA-256 in hexadecimal digits. */
internal fun digestOf(file: File): String {
  val sum = MessageDigest.getInstance("SHA-256")
  file.forEachBlock { bytes, count -> sum.update(bytes, 0, count) }
  return sum.digest().joinToString("") { "%02x".format(it) }
}
