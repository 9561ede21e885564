package com.sorvena.host

import com.facebook.react.modules.network.OkHttpClientProvider
import expo.modules.core.interfaces.ReactNativeHostHandler
import java.io.IOException
import java.net.Socket
import java.net.SocketTimeoutException
import java.util.Collections
import java.util.WeakHashMap
import okhttp3.Connection
import okhttp3.Interceptor
import okhttp3.Protocol
import okhttp3.Request
import okhttp3.RequestBody
import okhttp3.RequestBody.Companion.toRequestBody
import okhttp3.Response
import okio.BufferedSink

/**
 * When a connection breaks before the answer comes, the phone's HTTP client sends the request again,
 * and a withdrawal would be carried out twice. It doesn't where the body can be written only once.
 * It also keeps answers by their address alone, whoever they were for, unless it has no cache.
 */
internal class SentOnce : ReactNativeHostHandler {
  /** Runs before any script. Both `XMLHttpRequest` and `fetch` take their clients from here. */
  override fun onWillCreateReactInstance(useDeveloperSupport: Boolean) {
    OkHttpClientProvider.setOkHttpClientFactory {
      // Made without a context, it keeps nothing on disk.
      OkHttpClientProvider.createClientBuilder()
        .addInterceptor(OneSending)
        .addNetworkInterceptor(OpenConnections())
        .build()
    }
  }
}

/** Only reading may be repeated; a change without a body, such as DELETE, gets an empty one. */
private object OneSending : Interceptor {
  override fun intercept(chain: Interceptor.Chain): Response {
    val request = chain.request()
    if (request.method == "GET" || request.method == "HEAD") return chain.proceed(request)
    val body = OneShotBody(request.body ?: ByteArray(0).toRequestBody())
    return send(request.newBuilder().method(request.method, body).build(), chain)
  }

  private fun send(change: Request, chain: Interceptor.Chain): Response =
    try {
      // An answer that is cut off has to fail here: React Native takes a later failure that has no
      // message for none, and the script would see a refusal as an empty success.
      chain.proceed(change).also { it.peekBody(Long.MAX_VALUE) }
    } catch (_: NothingSent) {
      // The client has dropped that connection, and takes another one.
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
 * Servers close connections that nobody uses, some after a few seconds, and the client may notice
 * only by sending into one. What is sent once needs an open one.
 */
private class OpenConnections : Interceptor {
  private val used = Collections.synchronizedMap(WeakHashMap<Connection, Boolean>())

  override fun intercept(chain: Interceptor.Chain): Response {
    val request = chain.request()
    val connection = checkNotNull(chain.connection())
    val wasUsed = used.put(connection, true) != null
    // With HTTP/2 the client reads all the time, and knows.
    val isWatched = connection.protocol() == Protocol.HTTP_2
    if (request.body is OneShotBody && wasUsed && !isWatched && isClosed(connection.socket())) {
      throw NothingSent()
    }
    return chain.proceed(request)
  }
}

/** Nothing was asked yet, so all that can be read is the end. */
private fun isClosed(socket: Socket): Boolean =
  try {
    val patience = socket.soTimeout
    socket.soTimeout = 1
    try {
      socket.getInputStream().read()
    } finally {
      socket.soTimeout = patience
    }
    true
  } catch (_: SocketTimeoutException) {
    false
  } catch (_: IOException) {
    true
  }
