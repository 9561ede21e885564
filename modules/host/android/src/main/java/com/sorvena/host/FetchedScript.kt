package com.sorvena.host

import java.io.File
import java.security.MessageDigest

/** A start that doesn't get as far as its first screen counts two, or one if the person left it. */
private const val FAILED_START = 2
private const val TOO_MANY = 4

/**
 * The script that the app has fetched for itself. The record beside it holds the time at which the
 * app was installed, since a newly installed app brings a newer one, the count of its failed starts,
 * and its digest, which stays when the script is dropped.
 */
internal class FetchedScript(private val folder: File, private val installedAt: Long) {
  private class Record(val installedAt: Long, val failures: Int, val digest: String)

  private val script = File(folder, "script")
  private val recordFile = File(folder, "record")

  /** What the app starts from now; null means the script it was installed with. */
  fun toStart(): String? {
    val record = read()
    if (record?.installedAt != installedAt) folder.deleteRecursively()
    else if (record.failures >= TOO_MANY) script.delete()
    if (record == null || !script.exists()) return null
    write(record.failures + FAILED_START, record.digest)
    return script.path
  }

  fun hasStarted() = count { 0 }

  /** Whoever closes the app while it starts may just be in a hurry. Called once a start. */
  fun wasLeft() = count { if (it == 0) 0 else it - 1 }

  /** That of the script which was put in place last, also if it was dropped since. */
  fun digest(): String? = read()?.digest

  /** The running script may still be read from the old file, so that one is replaced, not changed. */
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
