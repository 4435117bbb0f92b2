import { useRef, useState } from 'react';
import { useContactPhone } from '#/components/form/useContactPhone';
import { useForm } from '#/components/form/useForm';
import { goodsTypesApi } from '#/core/api/game/goodsTypes';
import { PaymentWay, type PublishShop } from '#/core/api/goods/publishing';
import type { WithdrawCard } from '#/core/api/newpay/withdrawCards';
import { jointStatus, useLoad } from '#/core/hooks/useLoad';
import type { PublishRouteParams } from '#/core/navigation/params/publish';
import { useOnFront } from '#/core/navigation/useOnFront';
import { accountFormOf } from '#/core/publish/accountForm';
import type { PublishKind } from '#/core/publish/draft';
import { goodsTypeOf } from '#/core/publish/goodsTypeOf';
import { savedValues } from '#/core/publish/presets';
import { usePublishPrompt } from '#/core/publish/usePublishPrompt';
import { getInsuranceConfig } from '#/core/queries/insurance';
import { getEditShop, getPublishShop } from '#/core/queries/publishing';
import { getRecommendScale } from '#/core/queries/selling';
import { getUserCardList } from '#/core/queries/withdrawal';
import { call } from '#/core/request/call';
import { requiredFirst } from './sections/optionalRows';

const NO_SHOP: PublishShop = {};

/** The unit in which coins are counted, and their usual price. */
function useCoinTerms(params: PublishRouteParams, enabled: boolean) {
  const kind = { gameId: params.gameId, gameGoodsTypeId: params.goodsTypeId };
  const scale = { gameTypeId: params.lastId, shopTypeId: goodsTypeOf(params) };
  const units = useLoad((options) => call(goodsTypesApi.units, kind, options), { enabled });
  const recommended = useLoad((options) => getRecommendScale(scale, options), { enabled });
  return {
    units,
    unitName: units.data?.[0]?.UnitName ?? '',
    /** The usual price of one coin, in yuan. */
    recommendScale: recommended.data?.SinglePrice,
  };
}

export interface PublishSetup<Kind extends PublishKind = PublishKind> {
  kind: Kind;
  params: PublishRouteParams;
}

/** Everything a publish form loads on opening. If a required part fails, the user presses retry. */
export function usePublishLoads({ kind, params }: PublishSetup) {
  const { gameId, lastId, goodsTypeId, dealType, isEdit = false } = params;
  const goodsType = goodsTypeOf(params);

  const shop = useLoad((options) => getPublishShop(params, options));
  const stored = useLoad((options) => getEditShop(params, { ...options, quiet: true }), { enabled: isEdit });
  // When editing, the account and contact forms start from the stored goods.
  const knowsGoods = !isEdit || stored.status === 'ready';
  const account = useForm({
    layout: 'publish',
    query: knowsGoods && {
      ObjectId: gameId,
      TypeId: goodsTypeId,
      ObjectType: accountFormOf(dealType),
    },
    goods: { gameId, lastId, goodsTypeId: goodsType },
    saved: savedValues(stored.data?.AccountFormValue),
    prepare: requiredFirst,
    quiet: true,
  });
  const contact = useContactPhone({
    enabled: knowsGoods,
    goodsPhone: isEdit ? (stored.data?.ContectFormValue?.[0]?.Value ?? '') : undefined,
    quiet: true,
  });
  const insurance = useLoad((options) =>
    getInsuranceConfig({ LastId: gameId, GoodsTypeId: goodsTypeId, ObjectId: gameId }, options),
  );

  const prompt = usePublishPrompt(params);
  const knownCards = useRef<readonly WithdrawCard[]>(undefined);
  const cards = useLoad(async (options) => {
    const answer = await getUserCardList(options);
    if (answer.ok) knownCards.current = answer.data;
    return answer;
  });
  // The seller may have left this screen to add a bank card.
  useOnFront((returned) => returned === 'screen' && cards.reload());

  const { units, ...coinTerms } = useCoinTerms(params, kind === 'coins');

  // Some loads are required only where they are used. Without the bank cards, money meant for a card would go
  // elsewhere. Without the insurance offers, an edit would drop the goods' insurance. Amounts of coins are labelled
  // with their unit.
  const terms = stored.data?.TradeSeleteItems;
  const way = isEdit ? (terms?.PaymentWay ?? PaymentWay.Platform) : shop.data?.PaymentWay;
  const needed = [
    shop,
    account,
    ...(isEdit ? [stored] : []),
    ...(way === PaymentWay.Platform ? [] : [cards]),
    ...(terms?.InsureConfigId ? [insurance] : []),
    ...(kind === 'coins' ? [units] : []),
  ];
  const status = jointStatus([...needed, contact]);
  // Once open, the form stays open through reloads, so that what has been entered stays.
  const [isOpen, setOpen] = useState(false);
  if (status === 'ready' && !isOpen) setOpen(true);

  return {
    status: isOpen ? 'ready' : status,
    /** Loads again whatever has failed. */
    retry() {
      for (const load of needed) if (load.status === 'failed') load.reload();
      contact.retry();
    },
    shop: shop.data ?? NO_SHOP,
    /** The goods that are edited. */
    stored: stored.data,
    account,
    contact,
    insurance: insurance.data ?? [],
    prompt,
    cards: cards.data ?? [],
    /**
     * Returns the bank cards. If there were none, loads them again, since one may have been added. Returns `undefined`
     * if no answer came.
     */
    async findCards() {
      if (!knownCards.current?.length) {
        knownCards.current = undefined;
        await cards.refresh();
      }
      return knownCards.current;
    },
    ...coinTerms,
  };
}
