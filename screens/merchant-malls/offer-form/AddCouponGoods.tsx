import { AddCouponQFSelectView } from '#/components/pickers/offerPickers';
import { gamesApi, PropertyType } from '#/core/api/game/games';
import { MallKind, mallOffersApi } from '#/core/api/goods/merchantOffers';
import { MerchantType } from '#/core/api/merchant/merchantInfo';
import { appEvents } from '#/core/events/appEvents';
import { useLoad } from '#/core/hooks/useLoad';
import { closeScreen } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import { isUnheard } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { AddPage } from './AddPage';
import { newMallOffer } from './bodies';
import { NEW_TERMS, type OfferTerms, TERM_RULES } from './terms';
import { useOfferForm } from './useOfferForm';
import { type PickedGoods, USUAL_UNIT, usePickedGoods } from './usePickedGoods';
import { useRepeatedOffer } from './useRepeatedOffer';

/** Offers coupons in the coupon mall. */
export function AddCouponGoods({ route }: ScreenProps<'AddCouponGoods'>) {
  const games = useLoad(() => call(gamesApi.listByShopType, { propertyType: PropertyType.Coupons }));
  const { goods, choose, unit, loadUnit, isUnitRight } = usePickedGoods(USUAL_UNIT);
  const repeat = useRepeatedOffer(route.key, 'AddCouponGoods');

  function pick(next: PickedGoods) {
    choose(next);
    void loadUnit(next);
  }

  async function save(terms: OfferTerms) {
    if (!goods) return;
    const added = await call(mallOffersApi.add, newMallOffer(MallKind.Coupons, goods, terms));
    if (isUnheard(added)) return repeat.noteLostAnswer();
    if (!added.ok) return;
    ToastUtil.showText('添加成功');
    closeScreen(route.key);
    appEvents.emit('AddCouponGoods');
  }

  const form = useOfferForm({
    rules: TERM_RULES.AddCouponGoods,
    merchant: MerchantType.CouponMall,
    initial: NEW_TERMS,
    unit,
    choices: [goods],
    mayGoOn: async () => (await isUnitRight()) && (await repeat.mayAdd()),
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
      dialog={repeat.dialog}
    />
  );
}
