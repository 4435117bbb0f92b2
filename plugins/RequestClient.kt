package com.velmora.requests

import com.facebook.react.modules.network.OkHttpClientFactory
import com.facebook.react.modules.network.OkHttpClientProvider
import java.io.IOException
import java.net.ProtocolException
import okhttp3.ConnectionPool
import okhttp3.Interceptor
import okhttp3.OkHttpClient
import okhttp3.Request
import okhttp3.Response
import okhttp3.internal.http2.ConnectionShutdownException

/** Makes the client that carries the script's requests. Unlike React Native's own it keeps no answers on the disk. */
object RequestClient : OkHttpClientFactory {
  private val connections = ConnectionPool()

  fun install() = OkHttpClientProvider.setOkHttpClientFactory(this)

  override fun createNewNetworkModuleClient(): OkHttpClient =
    OkHttpClientProvider.createClientBuilder()
      .connectionPool(connections)
      .addInterceptor(NoStaleConnection(connections))
      .addNetworkInterceptor(SendsDeedsOnce)
      .build()
}

/**
 * When a connection breaks before the answer has come, OkHttp sends the request again. The service may have done the
 * deed by then, so a deed that has gone out is left alone. What could not leave is still tried again.
 */
private object SendsDeedsOnce : Interceptor {
  override fun intercept(chain: Interceptor.Chain): Response {
    try {
      return chain.proceed(chain.request())
    } catch (error: IOException) {
      // The first kind says that nothing was sent. The second is the one that OkHttp takes for final.
      if (error is ConnectionShutdownException || !isDeed(chain.request())) throw error
      throw ProtocolException(error.message).initCause(error)
    }
  }
}

/** OkHttp looks whether an idle connection still stands, but not before a GET. */
private class NoStaleConnection(private val connections: ConnectionPool) : Interceptor {
  override fun intercept(chain: Interceptor.Chain): Response {
    val request = chain.request()
    if (request.method == "GET" && isDeed(request)) connections.evictAll()
    return chain.proceed(request)
  }
}

private val QUESTION =
  Regex("(get|list|query|exist|has|is|can(?!cel)).*|.*(list|info|detail|query)", RegexOption.IGNORE_CASE)

/** The services take withdrawals and offers as GETs too. There only the last word of the address tells. */
private fun isDeed(request: Request): Boolean {
  if (request.method != "GET") return true
  val isCall = request.url.encodedPath.contains("/api/", ignoreCase = true)
  return isCall && !QUESTION.matches(request.url.pathSegments.last())
}
