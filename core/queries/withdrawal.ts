import { withdrawApi } from '#/core/api/newpay/withdraw';
import {
  ALIPAY_CARD_TYPE,
  USABLE_CARD_STATE,
  type WithdrawCard,
  withdrawCardsApi,
} from '#/core/api/newpay/withdrawCards';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { dataOrNull } from '#/core/request/outcome';

/** False for a bank card that has not passed its review. */
export const isUsableCard = ({ CardState, Type }: WithdrawCard) =>
  CardState === USABLE_CARD_STATE || Type === ALIPAY_CARD_TYPE;

/** The cards that money can be withdrawn to, the default one first. */
export async function getUserCardList(options?: CallOptions) {
  const answer = await call(withdrawCardsApi.list, undefined, options);
  if (!answer.ok) return answer;
  const usable = (answer.data ?? []).filter(isUsableCard);
  return {
    ...answer,
    data: usable.sort((one, other) => Number(other.IsDefault ?? 0) - Number(one.IsDefault ?? 0)),
  };
}

/** The withdrawal terms. Returns null after a refusal, which is not shown. */
export const queryFeeWithdraw = () => call(withdrawApi.info, undefined, { quiet: true }).then(dataOrNull);
