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

/** Creates the HTTP client for the app's requests. Unlike React Native's own, it stores no answers on the disk. */
object RequestClient : OkHttpClientFactory {
  fun install() {
    OkHttpClientProvider.setOkHttpClientFactory(this)
    // Hubs have a slower heartbeat of their own, and survive a short loss of the connection.
    WebSocketModule.setCustomClientBuilder { it.pingInterval(0, TimeUnit.SECONDS) }
  }

  override fun createNewNetworkModuleClient(): OkHttpClient {
    val connections = ConnectionPool()
    return OkHttpClientProvider.createClientBuilder()
      // An address of a host may not answer, above all an IPv6 one. This leaves time to try the next.
      .connectTimeout(5, TimeUnit.SECONDS)
      // After two intervals a dead HTTP/2 connection is given up, and a read goes out again over a new one.
      .pingInterval(10, TimeUnit.SECONDS)
      .connectionPool(connections)
      .addInterceptor(NoStaleConnection(connections))
      .addNetworkInterceptor(LetsPingsPass)
      .addNetworkInterceptor(SendsWritesOnce)
      .build()
  }
}

/**
 * A ping waits until the system has sent what an upload has buffered. On a slow connection that must not be much, or
 * the connection is taken for dead.
 */
private object LetsPingsPass : Interceptor {
  override fun intercept(chain: Interceptor.Chain): Response {
    chain.connection()?.socket()?.sendBufferSize = 64 * 1024
    return chain.proceed(chain.request())
  }
}

/**
 * When a connection breaks before the answer has come, OkHttp sends the request again. The service may have carried it
 * out by then, so a write that has gone out is not repeated. One that could not be sent is still tried again.
 */
private object SendsWritesOnce : Interceptor {
  override fun intercept(chain: Interceptor.Chain): Response {
    try {
      return chain.proceed(chain.request())
    } catch (error: IOException) {
      if (neverArrived(error) || !isWrite(chain.request())) throw error
      // OkHttp does not try again after a ProtocolException.
      throw ProtocolException(error.message).initCause(error)
    }
  }

  /** A server that closes a connection says which requests it has not processed. */
  private fun neverArrived(error: IOException) =
    error is ConnectionShutdownException ||
      (error is StreamResetException && error.errorCode == ErrorCode.REFUSED_STREAM)
}

/** Sends a write by GET over a new connection: OkHttp checks an idle one before reuse, but not for a GET. */
private class NoStaleConnection(private val connections: ConnectionPool) : Interceptor {
  override fun intercept(chain: Interceptor.Chain): Response {
    val request = chain.request()
    if (request.method == "GET" && isWrite(request)) connections.evictAll()
    return chain.proceed(request)
  }
}

/** Three kinds of "Get" are writes: they make a pay order, or use up a code. */
private val READ =
  Regex("(get|Get(?!PayParam|GameAccount|FirstChargeAccount)|List|Query|Exists?|Has|[Ii]s|Can|Info|Detail)(?![a-z]).*")

/**
 * Some writes are GETs, such as withdrawals and offers. The first word in the last part of a GET's path tells. Any word
 * that `READ` doesn't list counts as a write, which costs a read no more than a new connection.
 */
private fun isWrite(request: Request): Boolean {
  if (request.method != "GET") return true
  val isCall = request.url.encodedPath.contains("/api/", ignoreCase = true)
  return isCall && !READ.matches(request.url.pathSegments.last())
}
