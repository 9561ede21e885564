package com.sorvena.host

/**
 * A message has a title, and is for the person whose data was last loaded here. One for nobody is
 * shown until somebody has signed in; the name of whoever has signed out again is empty.
 */
internal fun isFor(person: String?, message: Map<String, String>): Boolean =
  !message["title"].isNullOrEmpty() && person != "" && message["userId"] == person

private val CODE = Regex("(?<![0-9])[0-9]{6}(?![0-9])")

/** The one-time code in an SMS, whose digits may be Persian. Two such numbers can't be told apart. */
internal fun codeIn(message: String): String? {
  val latin = message.map { it.digitToIntOrNull()?.toString() ?: it }.joinToString("")
  return CODE.findAll(latin).map { it.value }.distinct().singleOrNull()
}
