import { type MerchantType, merchantInfoApi } from '#/core/api/merchant/merchantInfo';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';

/** The user's status as one kind of merchant. `kind` is a text if it comes from the return address of a payment. */
export async function getMerchantInfo(kind: MerchantType | string, options?: CallOptions) {
  const answer = await call(merchantInfoApi.get, { MerchantType: Number(kind) }, options);
  return answer.ok ? { ...answer, data: answer.data ?? {} } : answer;
}
