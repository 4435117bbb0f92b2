package com.velmora.requests

import com.facebook.react.modules.network.OkHttpClientFactory
import com.facebook.react.modules.network.OkHttpClientProvider
import com.facebook.react.modules.websocket.WebSocketModule
import java.io.IOException
import java.net.ProtocolException
import java.util.concurrent.TimeUnit
import okhttp3.ConnectionPool
import okhttp3.Interceptor
import okhttp3.OkHttpClient
import okhttp3.Request
import okhttp3.Response
import okhttp3.internal.http2.ConnectionShutdownException
import okhttp3.internal.http2.ErrorCode
import okhttp3.internal.http2.StreamResetException

/** Makes the client that carries the script's requests. Unlike React Native's own it keeps no answers on the disk. */
object RequestClient : OkHttpClientFactory {
  fun install() {
    OkHttpClientProvider.setOkHttpClientFactory(this)
    // A hub has a slower heartbeat of its own, and outlasts a short break of the line.
    WebSocketModule.setCustomClientBuilder { it.pingInterval(0, TimeUnit.SECONDS) }
  }

  override fun createNewNetworkModuleClient(): OkHttpClient {
    val connections = ConnectionPool()
    return OkHttpClientProvider.createClientBuilder()
      // An address can lead nowhere, above all one of IPv6. This leaves time for the next.
      .connectTimeout(5, TimeUnit.SECONDS)
      // After two of these a dead HTTP/2 connection is given up, and a question goes out again over a new one.
      .pingInterval(10, TimeUnit.SECONDS)
      .connectionPool(connections)
      .addInterceptor(NoStaleConnection(connections))
      .addNetworkInterceptor(LetsPingsPass)
      .addNetworkInterceptor(SendsDeedsOnce)
      .build()
  }
}

/**
 * A ping waits behind all that an upload has handed to the system. Over a poor line that must not be much, or the
 * connection is taken for dead.
 */
private object LetsPingsPass : Interceptor {
  override fun intercept(chain: Interceptor.Chain): Response {
    chain.connection()?.socket()?.sendBufferSize = 64 * 1024
    return chain.proceed(chain.request())
  }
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
      if (neverArrived(error) || !isDeed(chain.request())) throw error
      // The one kind of error that OkHttp takes for final.
      throw ProtocolException(error.message).initCause(error)
    }
  }

  /** A server that closes a connection says which requests it has not looked at. */
  private fun neverArrived(error: IOException) =
    error is ConnectionShutdownException ||
      (error is StreamResetException && error.errorCode == ErrorCode.REFUSED_STREAM)
}

/** OkHttp looks whether an idle connection still stands, but not before a GET. */
private class NoStaleConnection(private val connections: ConnectionPool) : Interceptor {
  override fun intercept(chain: Interceptor.Chain): Response {
    val request = chain.request()
    if (request.method == "GET" && isDeed(request)) connections.evictAll()
    return chain.proceed(request)
  }
}

private val QUESTION = Regex("([Gg]et|List|Query|Exists?|Has|[Ii]s|Can|Info|Detail)(?![a-z]).*")

/**
 * The services take withdrawals and offers as GETs too. There only the last part of the address tells, by the word that
 * it begins with. Whatever begins otherwise counts as a deed, which costs a question no more than a new connection.
 */
private fun isDeed(request: Request): Boolean {
  if (request.method != "GET") return true
  val isCall = request.url.encodedPath.contains("/api/", ignoreCase = true)
  return isCall && !QUESTION.matches(request.url.pathSegments.last())
}
