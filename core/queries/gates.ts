// What is asked before buying, selling, chatting and withdrawing. Like any answer to a press, a refusal is shown.
import { sellerApi } from '#/core/api/goods/seller';
import { RealNameState } from '#/core/api/newuser/codes';
import { type CertificateStatus, realNameApi } from '#/core/api/newuser/realName';
import { buyPermissionApi } from '#/core/api/order/buyPermission';
import { call } from '#/core/request/call';
import { type Outcome, turnedDown } from '#/core/request/outcome';

const REAL_NAME_STATES = new Map([
  ['已认证', RealNameState.Verified],
  ['等待审核', RealNameState.Waiting],
  ['认证失败', RealNameState.Failed],
]);

/** Reads the answer of the real-name service. Nothing stands for one that says nothing we know. */
export type RealNameReader = (status: CertificateStatus | null | undefined) => RealNameState | undefined;

const realNameStateOf: RealNameReader = (status) => {
  if (!status) return undefined;
  return Number(status.IsCertificate) === 0 ? RealNameState.None : REAL_NAME_STATES.get(status.State ?? '');
};

/** The same for screens to which an answer that says nothing is as good as no real name. */
export const realNameStateOrNone = (status: CertificateStatus | null | undefined) =>
  (Number(status?.IsCertificate) === 1 && REAL_NAME_STATES.get(status?.State ?? '')) || RealNameState.None;

export async function checkRealNameState(read = realNameStateOf): Promise<Outcome<RealNameState>> {
  const answer = await call(realNameApi.certificateStatus);
  if (!answer.ok) return answer;
  const state = read(answer.data);
  // An answer that says nothing we know keeps the gate shut, without a message.
  return state === undefined ? turnedDown('', answer.data) : { ok: true, data: state };
}

/** An empty answer is no permission. */
export async function checkCanBuy() {
  const answer = await call(buyPermissionApi.canBuy);
  return answer.ok ? { ...answer, data: answer.data ?? { CanBuyShop: false } } : answer;
}

/** Nor is one here, but it tells of no freeze either. */
export const checkCanPublish = () => call(sellerApi.canPublish);
