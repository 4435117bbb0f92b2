package com.velmora.requests

import com.facebook.react.modules.network.OkHttpClientFactory
import com.facebook.react.modules.network.OkHttpClientProvider
import okhttp3.Interceptor
import okhttp3.MediaType
import okhttp3.OkHttpClient
import okhttp3.RequestBody
import okhttp3.Response
import okio.BufferedSink

/** Makes the client that carries the script's requests. Unlike React Native's own it keeps no answers on the disk. */
object RequestClient : OkHttpClientFactory {
  fun install() = OkHttpClientProvider.setOkHttpClientFactory(this)

  override fun createNewNetworkModuleClient(): OkHttpClient =
    OkHttpClientProvider.createClientBuilder().addInterceptor(OneShotBodies).build()
}

/**
 * When a connection breaks before the answer has come, OkHttp sends the request again. The service may have done the
 * deed by then, so a body that has gone out stays out. What could not leave at all is still tried again.
 */
private object OneShotBodies : Interceptor {
  override fun intercept(chain: Interceptor.Chain): Response {
    val request = chain.request()
    val body = request.body ?: return chain.proceed(request)
    return chain.proceed(request.newBuilder().method(request.method, OneShotBody(body)).build())
  }
}

private class OneShotBody(private val body: RequestBody) : RequestBody() {
  override fun isOneShot() = true

  override fun contentType(): MediaType? = body.contentType()

  override fun contentLength(): Long = body.contentLength()

  override fun writeTo(sink: BufferedSink) = body.writeTo(sink)
}
