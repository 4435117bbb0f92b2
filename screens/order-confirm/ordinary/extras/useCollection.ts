import { useState } from 'react';
import { FormObjectType } from '#/core/api/form/codes';
import { type CollectionFeeRule, feesApi } from '#/core/api/order/fees';
import { useLoad } from '#/core/hooks/useLoad';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { saveNumber } from '#/core/money/format';
import { call } from '#/core/request/call';
import { dataOrNull } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { formOptions, useLazyForm } from '#/screens/order-confirm/ordinary/extras/useLazyForm';
import { collectionFee } from '#/screens/order-confirm/ordinary/money/fees';
import { ownBuyForm } from '#/screens/order-confirm/ordinary/rules';
import type { OrderedGoods } from '#/screens/order-confirm/ordinary/useGoods';

async function getCollectionBehalfInfo(query: { goodsTypeId: string; dealType: number }) {
  const isPossible = dataOrNull(await call(feesApi.isCollection, query, { quiet: true }));
  return isPossible ? dataOrNull(await call(feesApi.collectionRule, query)) : null;
}

/** Collection on behalf: customer service receives the goods for the buyer, for a fee. */
export function useCollection(ordered: OrderedGoods, amount: number, isReduction: boolean) {
  const { goods, game } = ordered;
  const [isSwitchedOn, setSwitchedOn] = useState(false);
  const { form, load } = useLazyForm(formOptions(ordered, FormObjectType.Collection));
  const reaches = useStableCallback(({ MoneyLimit }: CollectionFeeRule) => amount >= Number(MoneyLimit ?? 0));

  // The offer is decided once, by the amount at the time the rule arrives.
  const offer = useLoad(
    async () => {
      const found =
        goods && (await getCollectionBehalfInfo({ goodsTypeId: goods.GoodsType, dealType: goods.DealType }));
      return { ok: true, data: found && reaches(found) ? found : undefined };
    },
    { enabled: goods !== undefined && !isReduction },
  );
  const rule = ownBuyForm(goods, game) ? undefined : offer.data;

  return {
    form,
    isOffered: rule !== undefined,
    isOn: rule !== undefined && isSwitchedOn,
    fee: rule ? collectionFee(rule, amount) : '0.00',
    switchOff: () => setSwitchedOn(false),
    switchState(isOn: boolean) {
      if (!rule) return;
      const isAllowed = reaches(rule);
      if (isAllowed) load();
      else ToastUtil.showText(`订单金额小于${saveNumber(rule.MoneyLimit, 2)}元不能选择代收货物`);
      setSwitchedOn(isAllowed && isOn);
    },
  };
}
