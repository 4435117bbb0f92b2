import { type PublishChoice, publishHistoryApi } from '#/core/api/game/publishHistory';
import { publishingApi } from '#/core/api/goods/publishing';
import { OnlineStateChange, sellerApi } from '#/core/api/goods/seller';
import { shopDetailApi } from '#/core/api/goods/shopDetail';
import { sellerSettingsApi } from '#/core/api/order/sellerSettings';
import type { ParamsOf } from '#/core/api/service';
import { UserInfoChanged } from '#/core/constants/events';
import { appEvents } from '#/core/events/appEvents';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { dataOrNull, hasNoAnswer } from '#/core/request/outcome';
import { trimmingString } from '#/core/text/html';
import { ToastUtil } from '#/core/toast/ToastUtil';

/** The goods detail, whose `ShopState` tells whether it is still under review. */
export const getGoodsInfoState = (ShopNumber: string) =>
  call(shopDetailApi.get, { ShopNumber }).then(dataOrNull);

export async function addPublishHistory(choice: PublishChoice) {
  const answer = await call(publishHistoryApi.add, choice);
  if (answer.ok) appEvents.emit('AddPublishHistory');
}

export const getRecommendScale = (
  query: ParamsOf<typeof sellerSettingsApi.recommendScale>,
  options?: CallOptions,
) => call(sellerSettingsApi.recommendScale, query, options);

/**
 * Whether a title is allowed. If the service refuses the check, returns false. If there was no answer, returns
 * `undefined`, and the seller has been told.
 */
export async function checkIllegalWords(text: string) {
  const answer = await call(publishingApi.hasSensitiveWords, { str: trimmingString(text) }, { quiet: true });
  return hasNoAnswer(answer) ? undefined : answer.ok && !answer.data;
}

/** Returns null after a refusal, which is not shown. */
export const getSellerInfo = () => call(sellerApi.info, undefined, { quiet: true }).then(dataOrNull);

/** Returns null after a refusal, which is not shown. */
export const getOpenPhoneCallState = () =>
  call(sellerSettingsApi.voiceNotify, undefined, { quiet: true }).then(dataOrNull);

export async function changePhoneCallSetting(IsEnableVoiceNotify: boolean) {
  await call(sellerSettingsApi.saveVoiceNotify, { IsEnableVoiceNotify, IsFromPopUpPage: true });
}

/** Ends the seller's invisible state. The caller shows a refusal. */
export async function changeOnlineState() {
  const answer = await call(
    sellerApi.changeOnlineState,
    { State: OnlineStateChange.Online },
    { quiet: true },
  );
  if (answer.ok) {
    ToastUtil.showText('设置成功');
    appEvents.emit(UserInfoChanged);
  }
  return answer;
}
