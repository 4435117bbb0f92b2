/*
 * Lets the merchant pick coupon goods, loads the unit they are counted in, and posts the new
 * offer. The picked goods are shared by the page, the form and the save. Before saving, the form
 * has the unit checked and then asks whether the addition may go ahead.
 */
import { AddCouponQFSelectView } from '#/components/pickers/offerPickers';
import { gamesApi, PropertyType } from '#/core/api/game/games';
import { MallKind, mallOffersApi } from '#/core/api/goods/merchantOffers';
import { MerchantType } from '#/core/api/merchant/merchantInfo';
import { useLoad } from '#/core/hooks/useLoad';
import type { ScreenProps } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import { AddPage } from './AddPage';
import { newMallOffer } from './bodies';
import { NEW_TERMS, type OfferTerms, TERM_RULES } from './terms';
import { useOfferAddition } from './useOfferAddition';
import { useOfferForm } from './useOfferForm';
import { type PickedGoods, USUAL_UNIT, usePickedGoods } from './usePickedGoods';

/** Offers coupons in the coupon mall. */
export function AddCouponGoods({ route }: ScreenProps<'AddCouponGoods'>) {
  const games = useLoad((options) =>
    call(gamesApi.listByShopType, { propertyType: PropertyType.Coupons }, options),
  );
  // `USUAL_UNIT` stands in for goods that have no unit of their own.
  const { goods, choose, unit, hasUnit, loadUnit, isUnitRight } = usePickedGoods(USUAL_UNIT);
  const addition = useOfferAddition(route.key, 'AddCouponGoods');

  // The goods are chosen first, so the page can show them while the unit is still loading.
  function pick(next: PickedGoods) {
    choose(next);
    void loadUnit(next);
  }

  async function save(terms: OfferTerms) {
    if (!goods) return;
    // The whole answer is passed on, failures included, so `finish` must deal with both outcomes.
    addition.finish(await call(mallOffersApi.add, newMallOffer(MallKind.Coupons, goods, terms)));
  }

  const form = useOfferForm({
    rules: TERM_RULES.AddCouponGoods,
    merchant: MerchantType.CouponMall,
    initial: NEW_TERMS,
    unit,
    hasUnit,
    choices: [goods],
    // The order matters: if the unit is not right, `mayAdd` is not asked at all.
    mayGoOn: async () => (await isUnitRight()) && (await addition.mayAdd()),
    save,
  });
  return (
    <AddPage
      form={form}
      showsTerms={goods !== undefined}
      games={games}
      Picker={AddCouponQFSelectView}
      goods={goods}
      onPick={pick}
    />
  );
}
