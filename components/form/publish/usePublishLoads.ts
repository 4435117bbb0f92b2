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

/** Coins are counted in a unit, and have a usual price. */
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

/** All that a publish form asks the services for while it opens. What it cannot do without is asked for again by hand. */
export function usePublishLoads({ kind, params }: PublishSetup) {
  const { gameId, lastId, goodsTypeId, dealType, isEdit = false } = params;
  const goodsType = goodsTypeOf(params);

  const shop = useLoad((options) => getPublishShop(params, options));
  const stored = useLoad((options) => getEditShop(params, { ...options, quiet: true }), { enabled: isEdit });
  // Both forms start with what the goods hold, so for an edit they wait for it.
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
  // The seller may have been away to add a card.
  useOnFront((returned) => returned === 'screen' && cards.reload());

  const { units, ...coinTerms } = useCoinTerms(params, kind === 'coins');

  // Money that is meant for a card would go elsewhere while nobody knows the cards, and an edit without the offers would
  // drop the insurance that its goods have. Coins are titled by their unit.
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
  // What has been entered stays, whatever is asked for again.
  const [isOpen, setOpen] = useState(false);
  if (status === 'ready' && !isOpen) setOpen(true);

  return {
    status: isOpen ? 'ready' : status,
    /** Asks again for whatever has failed. */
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
    /** Asks again if there were none, since one may just have been added. Gives nothing without an answer. */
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
