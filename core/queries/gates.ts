// Checks before buying, selling, chatting and withdrawing. As usual after a press, a refusal is shown.
import { sellerApi } from '#/core/api/goods/seller';
import { RealNameState } from '#/core/api/newuser/codes';
import { type CertificateStatus, realNameApi } from '#/core/api/newuser/realName';
import { buyPermissionApi } from '#/core/api/order/buyPermission';
import { call } from '#/core/request/call';
import { createRefusal, type Outcome } from '#/core/request/outcome';

const REAL_NAME_STATES = new Map([
  ['已认证', RealNameState.Verified],
  ['等待审核', RealNameState.Waiting],
  ['认证失败', RealNameState.Failed],
]);

/** Reads the answer of the real-name service. Returns `undefined` if it has no state that we know. */
export type RealNameReader = (status: CertificateStatus | null | undefined) => RealNameState | undefined;

const realNameStateOf: RealNameReader = (status) => {
  if (!status) return undefined;
  return Number(status.IsCertificate) === 0 ? RealNameState.None : REAL_NAME_STATES.get(status.State ?? '');
};

/** For screens that treat an answer without a known state as no real name. */
export const realNameStateOrNone = (status: CertificateStatus | null | undefined) =>
  (Number(status?.IsCertificate) === 1 && REAL_NAME_STATES.get(status?.State ?? '')) || RealNameState.None;

export async function checkRealNameState(read = realNameStateOf): Promise<Outcome<RealNameState>> {
  const answer = await call(realNameApi.certificateStatus);
  if (!answer.ok) return answer;
  const state = read(answer.data);
  // An answer without a known state fails the check, with no message.
  return state === undefined ? createRefusal('', answer.data) : { ok: true, data: state };
}

/** An empty answer is no permission. */
export async function checkCanBuy() {
  const answer = await call(buyPermissionApi.canBuy);
  return answer.ok ? { ...answer, data: answer.data ?? { CanBuyShop: false } } : answer;
}

/** An empty answer is no permission here either, but it does not mean that the user is frozen. */
export const checkCanPublish = () => call(sellerApi.canPublish);
