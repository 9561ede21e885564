package com.sorvena.host

import com.facebook.react.modules.network.OkHttpClientProvider
import expo.modules.core.interfaces.ReactNativeHostHandler
import java.io.IOException
import java.net.Socket
import java.net.SocketTimeoutException
import java.util.Collections
import java.util.WeakHashMap
import okhttp3.Connection
import okhttp3.Dispatcher
import okhttp3.Interceptor
import okhttp3.Protocol
import okhttp3.Request
import okhttp3.RequestBody
import okhttp3.RequestBody.Companion.toRequestBody
import okhttp3.Response
import okio.BufferedSink

/** The default is 5: an order would wait until one of five hanging requests has timed out. */
private const val MAX_REQUESTS_PER_HOST = 32

/**
 * If a connection breaks before the response, the HTTP client sends the request again, and a
 * withdrawal could be carried out twice. It does not repeat requests whose body can be written only
 * once. Its cache stays off because it would store responses by URL, regardless of the user.
 */
internal class SentOnce : ReactNativeHostHandler {
  /** Runs before any script. `XMLHttpRequest` and `fetch` both create their clients with this. */
  override fun onWillCreateReactInstance(useDeveloperSupport: Boolean) {
    OkHttpClientProvider.setOkHttpClientFactory {
      // Without a context as argument, the builder sets no cache.
      OkHttpClientProvider.createClientBuilder()
        .dispatcher(Dispatcher().apply { maxRequestsPerHost = MAX_REQUESTS_PER_HOST })
        .addInterceptor(OneSending)
        .addNetworkInterceptor(OpenConnections())
        .build()
    }
  }
}

/** Only GET and HEAD may be repeated; other requests without a body, such as DELETE, get one. */
private object OneSending : Interceptor {
  override fun intercept(chain: Interceptor.Chain): Response {
    val request = chain.request()
    if (request.method == "GET" || request.method == "HEAD") return chain.proceed(request)
    val body = OneShotBody(request.body ?: ByteArray(0).toRequestBody())
    return send(request.newBuilder().method(request.method, body).build(), chain)
  }

  private fun send(change: Request, chain: Interceptor.Chain): Response =
    try {
      // Reads the whole body, so that a truncated response fails here. React Native ignores later
      // errors without a message, and the script would take a refusal for an empty success.
      chain.proceed(change).also { it.peekBody(Long.MAX_VALUE) }
    } catch (_: NothingSent) {
      // The client has discarded the closed connection and uses another one.
      send(change, chain)
    }
}

private class OneShotBody(private val body: RequestBody) : RequestBody() {
  override fun contentType() = body.contentType()

  override fun contentLength() = body.contentLength()

  override fun isOneShot() = true

  override fun writeTo(sink: BufferedSink) = body.writeTo(sink)
}

private class NothingSent : IOException("The connection was closed while nobody used it")

/**
 * Servers close idle connections, some after a few seconds, and the client may not notice before it
 * sends a request. Requests that are sent only once need a connection that is still open.
 */
private class OpenConnections : Interceptor {
  private val used = Collections.synchronizedMap(WeakHashMap<Connection, Boolean>())

  override fun intercept(chain: Interceptor.Chain): Response {
    val request = chain.request()
    val connection = checkNotNull(chain.connection())
    val wasUsed = used.put(connection, true) != null
    // With HTTP/2 the client reads continuously and notices closed connections itself.
    val isWatched = connection.protocol() == Protocol.HTTP_2
    if (request.body is OneShotBody && wasUsed && !isWatched && isClosed(connection.socket())) {
      throw NothingSent()
    }
    return chain.proceed(request)
  }
}

/** No response is due, so the only thing that can be read is the end of the connection. */
private fun isClosed(socket: Socket): Boolean =
  try {
    val timeout = socket.soTimeout
    socket.soTimeout = 1
    try {
      socket.getInputStream().read()
    } finally {
      socket.soTimeout = timeout
    }
    true
  } catch (_: SocketTimeoutException) {
    false
  } catch (_: IOException) {
    true
  }
