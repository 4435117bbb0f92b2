import { denominationsApi } from '#/core/api/goods/denominations';
import { firstChargeApi } from '#/core/api/order/firstCharge';
import { type IsStillThere, useSubmitLock } from '#/core/hooks/useSubmitLock';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { call } from '#/core/request/call';
import { hasNoAnswer } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { openRepeatCharge } from './openRepeatCharge';

/** Opens the repeat charge of a first-charge account. If several games have the account, the user chooses one first. */
export function useAccountCheck(account: string) {
  async function getChargeDenominationList(isStillThere: IsStillThere, shopNumber: string) {
    const offered = await call(denominationsApi.list, { shopNumber }, { quiet: true });
    // A network failure has been reported, and says nothing about the account.
    if (!isStillThere() || hasNoAnswer(offered)) return;
    if (offered.ok && offered.data?.length) openRepeatCharge(shopNumber);
    else ToastUtil.showText('此首充号暂无可续充商品');
  }

  return useSubmitLock(async (isStillThere) => {
    const check = await call(firstChargeApi.check, { account });
    if (!check.ok || !isStillThere()) return;
    const chargeIds = (check.data?.Success && check.data.Data) || [];

    if (!chargeIds[0]) ToastUtil.showText('您输入的首充账号不存在');
    else if (chargeIds.length === 1) await getChargeDenominationList(isStillThere, chargeIds[0].Id);
    else NavigationHelper.pushNextComponent('ChooseFirstChargeGame', '选择续充游戏', { account, chargeIds });
  });
}
