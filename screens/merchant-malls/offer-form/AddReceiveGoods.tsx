/*
 * Adds an offer to buy goods, which needs receiving settings for those goods. A pick asks whether
 * the settings exist. If they do, the unit is loaded and the terms appear; if not, the settings
 * screen opens on top. That screen reports back through the `ReceiveSetting` event, which resumes
 * with the unit. Answers that belong to an earlier pick are dropped on the way.
 */
import { AddReceiveQFSelectView } from '#/components/pickers/offerPickers';
import { LevelType } from '#/core/api/game/routes';
import { receivingOffersApi } from '#/core/api/goods/merchantOffers';
import { receiveConfigApi } from '#/core/api/goods/receiveConfig';
import { MerchantType } from '#/core/api/merchant/merchantInfo';
import { openedCategoriesApi } from '#/core/api/merchant/openedCategories';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useLoad } from '#/core/hooks/useLoad';
import { markFront, pushScreen } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import { AddPage } from './AddPage';
import { newReceiveOffer } from './bodies';
import { NEW_TERMS, type OfferTerms, TERM_RULES } from './terms';
import { useOfferAddition } from './useOfferAddition';
import { useOfferForm } from './useOfferForm';
import { type PickedGoods, typeOf, usePickedGoods } from './usePickedGoods';

const OPENED = { CurrentLevel: LevelType.Game, BusinessType: MerchantType.Receiving };

/** Adds an offer to buy goods from sellers, once the merchant has set how to receive them. */
export function AddReceiveGoods({ route }: ScreenProps<'AddReceiveGoods'>) {
  const opened = useLoad((options) => call(openedCategoriesApi.opened, OPENED, options));
  // There is no fallback unit, so the unit stays empty until one is found, and the terms stay
  // hidden with it.
  const { goods, choose, unit, loadUnit, isCounted } = usePickedGoods('');
  const addition = useOfferAddition(route.key, 'AddReceiveGoods');

  async function pick(next: PickedGoods) {
    // Taken before the request, so that it can tell afterwards whether this screen has stayed in
    // front.
    const isStillThere = markFront();
    const isCurrent = choose(next);
    const { gameId, goodsTypeId, childTypeId, goodsTypeName } = next;
    const answer = await call(receiveConfigApi.exists, { GameId: gameId, GoodsType: typeOf(next) });
    // A failed answer leaves the goods chosen but not ready. An outdated one must not load a unit
    // or open settings for goods that are no longer chosen.
    if (!answer.ok || !isCurrent()) return;
    if (answer.data?.DoesItExist) return loadUnit(next);
    // Without this check the settings would open on top of whatever screen the merchant has moved
    // to.
    if (!isStillThere()) return;
    pushScreen('NoReceiveSetting', {
      quFuName: next.route,
      goodsTypeIdName: goodsTypeName,
      gameId,
      goodsTypeId,
      goodsTypeId_z: childTypeId,
    });
  }

  // Ignore settings for goods that were picked before.
  useAppEvent('ReceiveSetting', ({ gameId, goodsTypeId }) => {
    // Both numbers must match. The child type is not compared.
    if (goods?.gameId === gameId && goods.goodsTypeId === goodsTypeId) return loadUnit(goods);
  });

  async function save(terms: OfferTerms) {
    if (!goods) return;
    addition.finish(await call(receivingOffersApi.add, newReceiveOffer(goods, terms)));
  }

  // `unit` may still be that of the previous goods, so `isReady` follows `isCounted` and not the
  // mere presence of a unit.
  const form = useOfferForm({
    rules: TERM_RULES.AddReceiveGoods,
    merchant: MerchantType.Receiving,
    initial: NEW_TERMS,
    unit,
    choices: [goods],
    isReady: isCounted,
    mayGoOn: addition.mayAdd,
    save,
  });
  return (
    <AddPage
      form={form}
      // Stays true once a unit has been found, so that the entries remain visible.
      showsTerms={unit !== ''}
      games={{ ...opened, data: opened.data?.GameOtherIds }}
      Picker={AddReceiveQFSelectView}
      goods={goods}
      onPick={pick}
    />
  );
}
