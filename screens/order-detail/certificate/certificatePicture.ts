import { CERTIFICATE_PATHS, certificateApi } from '#/core/api/order/certificate';
import { baseUrls } from '#/core/constants/services';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { isUnheard, type Outcome } from '#/core/request/outcome';
import { LoginTool } from '#/core/session/LoginTool';

/** Where an order's certificate lies, and the `Authorization` value without which it does not open. */
export async function certificatePicture(
  orderId: string,
  viewer: keyof typeof CERTIFICATE_PATHS,
  options?: CallOptions,
): Promise<Outcome<{ url: string; bearer: string }>> {
  const url = `${baseUrls.OrderBaseUrl}${CERTIFICATE_PATHS[viewer]}?orderId=${encodeURIComponent(orderId)}`;
  await LoginTool.ensureChildToken(url, options);
  // A picture renews no token that has expired. Any question to its service does.
  const answer = await call(certificateApi.isApplied, { OrderId: orderId }, { ...options, quiet: true });
  if (isUnheard(answer)) return answer;
  return { ok: true, data: { url, bearer: await LoginTool.getDomainToken(url) } };
}
