import { CERTIFICATE_PATHS, certificateApi } from '#/core/api/order/certificate';
import { baseUrls } from '#/core/constants/services';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { hasNoAnswer, type Outcome } from '#/core/request/outcome';
import { LoginTool } from '#/core/session/LoginTool';

/** The URL of an order's certificate, and the `Authorization` value that is needed to load it. */
export async function certificatePicture(
  orderId: string,
  viewer: keyof typeof CERTIFICATE_PATHS,
  options?: CallOptions,
): Promise<Outcome<{ url: string; bearer: string }>> {
  const url = `${baseUrls.OrderBaseUrl}${CERTIFICATE_PATHS[viewer]}?orderId=${encodeURIComponent(orderId)}`;
  await LoginTool.ensureChildToken(url, options);
  // Loading a picture doesn't renew an expired token. Any `call` to the same service does.
  const answer = await call(certificateApi.isApplied, { OrderId: orderId }, { ...options, quiet: true });
  if (hasNoAnswer(answer)) return answer;
  return { ok: true, data: { url, bearer: await LoginTool.getDomainToken(url) } };
}
