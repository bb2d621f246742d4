package com.tiksabank.app;

import java.io.IOException;
import java.util.concurrent.TimeUnit;
import okhttp3.Call;
import okhttp3.Interceptor;
import okhttp3.MediaType;
import okhttp3.Request;
import okhttp3.RequestBody;
import okhttp3.Response;
import okio.BufferedSink;

/**
 * The HTTP client sends a request again by itself when its connection breaks. A payment whose answer got lost
 * would then be made twice, so a request that changes something goes out once. One that only reads may go out again, and
 * does so soon after its connection has died without a word.
 */
final class SendChangesOnce implements Interceptor {
  @Override
  public Response intercept(Chain chain) throws IOException {
    Request request = chain.request();
    RequestBody body = request.body();
    if (isRead(request)) chain = chain.withReadTimeout(getPatience(chain.call()), TimeUnit.MILLISECONDS);
    if (body == null) return chain.proceed(request);
    return chain.proceed(request.newBuilder().method(request.method(), new OneShotBody(body)).build());
  }

  /** What a page waits for. The stream of notices may be silent, and so may a development server. */
  private static boolean isRead(Request request) {
    String accept = request.header("Accept");
    return request.method().equals("GET") && accept != null && accept.contains("application/json");
  }

  /**
   * For how long the server may be silent: pings find a dead connection out much later, but the bank may have to ask
   * another one first. It ends before the call's own time limit does, since after that the client would use the
   * connection again without trying it.
   */
  private static int getPatience(Call call) {
    long limit = TimeUnit.NANOSECONDS.toMillis(call.timeout().timeoutNanos());
    return limit == 0 ? 30_000 : (int) Math.min(30_000, limit * 9 / 10);
  }

  private static final class OneShotBody extends RequestBody {
    private final RequestBody body;

    OneShotBody(RequestBody body) {
      this.body = body;
    }

    @Override
    public MediaType contentType() {
      return body.contentType();
    }

    @Override
    public long contentLength() throws IOException {
      return body.contentLength();
    }

    @Override
    public void writeTo(BufferedSink sink) throws IOException {
      body.writeTo(sink);
    }

    @Override
    public boolean isOneShot() {
      return true;
    }
  }
}
