package com.sorvena.host

/**
 * Whether to show a push message: it needs a title and the `userId` of the signed-in user. Before
 * the first sign-in `person` is null, which allows messages without a `userId`; after signing out it
 * is empty, which allows none.
 */
internal fun isFor(person: String?, message: Map<String, String>): Boolean =
  !message["title"].isNullOrEmpty() && person != "" && message["userId"] == person

private val CODE = Regex("(?<![0-9])[0-9]{6}(?![0-9])")

/** The six-digit code in an SMS, also in Persian digits; null if there is none or more than one. */
internal fun codeIn(message: String): String? {
  val latin = message.map { it.digitToIntOrNull()?.toString() ?: it }.joinToString("")
  return CODE.findAll(latin).map { it.value }.distinct().singleOrNull()
}
