import { type MerchantType, merchantInfoApi } from '#/core/api/merchant/merchantInfo';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';

/** The user's standing as one kind of merchant. The address that a payment returns to carries the kind as text. */
export async function getMerchantInfo(kind: MerchantType | string, options?: CallOptions) {
  const answer = await call(merchantInfoApi.get, { MerchantType: Number(kind) }, options);
  return answer.ok ? { ...answer, data: answer.data ?? {} } : answer;
}
