/*
 * Works out whether collection can be offered, what it costs and whether it is on. The loader
 * first asks if collection is possible, then fetches the rule, and keeps the rule only if the
 * amount reaches its limit. From then on the rule drives everything: without one there is no
 * offer, the fee is zero and the switch does nothing. A later change of the amount does not
 * withdraw the offer, so each press of the switch checks the limit again.
 */
import { FormObjectType } from '#/core/api/form/codes';
import { type CollectionFeeRule, feesApi } from '#/core/api/order/fees';
import { useLoad } from '#/core/hooks/useLoad';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { saveNumber } from '#/core/money/format';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import type { Outcome } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { useAmountChoice } from '#/screens/order-confirm/amount/useAmountChoice';
import { formOptions, useLazyForm } from '#/screens/order-confirm/ordinary/extras/useLazyForm';
import { collectionFee } from '#/screens/order-confirm/ordinary/money/fees';
import { ownBuyForm } from '#/screens/order-confirm/ordinary/rules';
import type { OrderedGoods } from '#/screens/order-confirm/ordinary/useGoods';

const SWITCHED_OFF = '客服代收已关闭，如需代收请重新开启';

/**
 * The limit itself is enough: with a limit of 50, an amount of 50 passes and 49.99 does not. A
 * missing limit counts as 0.
 */
const reaches = (amount: number, { MoneyLimit }: CollectionFeeRule) => amount >= Number(MoneyLimit ?? 0);

async function getCollectionBehalfInfo(
  query: { goodsTypeId: string; dealType: number },
  options: CallOptions,
): Promise<Outcome<CollectionFeeRule | null>> {
  const isPossible = await call(feesApi.isCollection, query, { ...options, quiet: true });
  // A failure is passed on as a failure, not turned into "not possible", so that the loader can
  // tell an unanswered question from a refusal.
  if (!isPossible.ok) return isPossible;
  // A plain no is a successful answer with `null`, and the rule is then not requested.
  return isPossible.data ? call(feesApi.collectionRule, query, options) : { ok: true, data: null };
}

/** Collection on behalf: customer service receives the goods for the buyer, for a fee. */
export function useCollection(ordered: OrderedGoods, amount: number, isReduction: boolean) {
  const { goods, game } = ordered;
  const { form, load } = useLazyForm(formOptions(ordered, FormObjectType.Collection));
  // The loader can finish several renders after it began. The stable callback lets it compare the
  // rule with the current amount instead of the one it started with.
  const isReached = useStableCallback((rule: CollectionFeeRule) => reaches(amount, rule));

  // The offer is decided once, by the amount at the time the rule arrives.
  const offer = useLoad<CollectionFeeRule | undefined>(
    async (options) => {
      if (!goods) return { ok: true, data: undefined };
      const query = { goodsTypeId: goods.GoodsType, dealType: goods.DealType };
      const found = await getCollectionBehalfInfo(query, options);
      if (!found.ok) return found;
      return { ok: true, data: found.data && isReached(found.data) ? found.data : undefined };
    },
    { enabled: goods !== undefined && !isReduction },
  );
  // Dropping the rule here hides the offer even when one has loaded.
  const rule = ownBuyForm(goods, game) ? undefined : offer.data;
  const isOffered = rule !== undefined;
  const wish = useAmountChoice<boolean>(amount, isOffered, (isOn) => (isOn ? SWITCHED_OFF : undefined));

  return {
    form,
    isOffered,
    isOn: Boolean(wish.choice),
    fee: rule ? collectionFee(rule, amount) : '0.00',
    drop: wish.drop,
    /** `about` is the amount once the press has applied the typed count. */
    switchState(isOn: boolean, about: number) {
      if (!rule) return;
      // Uses `about`, since `amount` still belongs to the last render. With a limit of 50, a press
      // that brings the order from 40 to 60 is allowed.
      const isAllowed = reaches(about, rule);
      if (isAllowed) load();
      else ToastUtil.showText(`订单金额小于${saveNumber(rule.MoneyLimit, 2)}元不能选择代收货物`);
      // Below the limit the choice is recorded as off, even if the press asked for on.
      wish.make(isAllowed && isOn, about);
    },
  };
}
