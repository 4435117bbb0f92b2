/*
 * Adds an offer to the hot-sale mall, for which the merchant may also have to choose an exchange
 * type. A pick starts two independent loads, one for the unit and one for the exchange types. The
 * type row appears only when there are types, and its dialog writes the choice back to the shared
 * exchange state. A press on the submit button passes three checks in turn before the offer is
 * posted.
 */
import { useState } from 'react';
import { AddMembreShoppingQFSelectView } from '#/components/pickers/offerPickers';
import { LevelType } from '#/core/api/game/routes';
import { MallKind, mallOffersApi } from '#/core/api/goods/merchantOffers';
import { MerchantType } from '#/core/api/merchant/merchantInfo';
import { openedCategoriesApi } from '#/core/api/merchant/openedCategories';
import { useLoad } from '#/core/hooks/useLoad';
import type { ScreenProps } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { AddPage } from './AddPage';
import { newMallOffer } from './bodies';
import { ExchangeTypeSelectDialog } from './ExchangeTypeSelectDialog';
import { NEW_TERMS, type OfferTerms, TERM_RULES } from './terms';
import { useExchangeTypes } from './useExchangeTypes';
import { useOfferAddition } from './useOfferAddition';
import { useOfferForm } from './useOfferForm';
import { type PickedGoods, USUAL_UNIT, usePickedGoods } from './usePickedGoods';

const OPENED = { CurrentLevel: LevelType.Game, BusinessType: MerchantType.Mall };

/** Offers game currency in the hot-sale mall. */
export function AddMemberShppingGoods({ route }: ScreenProps<'AddMemberShppingGoods'>) {
  const opened = useLoad((options) => call(openedCategoriesApi.openedWithMember, OPENED, options));
  const { goods, choose, unit, hasUnit, loadUnit, isUnitRight } = usePickedGoods(USUAL_UNIT);
  const addition = useOfferAddition(route.key, 'MemberShoppingMall');
  const exchange = useExchangeTypes();
  const [isChoosing, setChoosing] = useState(false);

  // Neither load waits for the other, so the types may arrive before or after the unit. The checks
  // in `mayGoOn` cover a press that comes before either.
  function pick(next: PickedGoods) {
    choose(next);
    void loadUnit(next);
    void exchange.loadFor(next.goodsTypeId);
  }

  /**
   * Whether the merchant has chosen an exchange type. True if there are none. Waits while they load; false if they
   * fail.
   */
  async function isExchangeRight() {
    // Undefined if no goods are picked or if the types could not be loaded. That differs from an
    // empty list, which means there is nothing to choose.
    const types = goods && (await exchange.find(goods.goodsTypeId));
    // Undefined gives false without a toast, and an empty list gives true. Two types with one
    // chosen give true, while two with none chosen go on to the toast.
    if (!types || types.length === 0 || exchange.chosen) return types !== undefined;
    ToastUtil.showText('请选择交易方式');
    return false;
  }

  async function save(terms: OfferTerms) {
    if (!goods) return;
    // Without a chosen type the last argument is undefined.
    const offer = newMallOffer(MallKind.HotSale, goods, terms, exchange.chosen?.ValueId);
    addition.finish(await call(mallOffersApi.add, offer));
  }

  const form = useOfferForm({
    rules: TERM_RULES.AddMemberShppingGoods,
    merchant: MerchantType.Mall,
    initial: NEW_TERMS,
    unit,
    hasUnit,
    choices: [goods, exchange.chosen],
    // `mayAdd` comes last because it may put a question to the merchant, which is pointless while
    // the offer is still incomplete.
    mayGoOn: async () => (await isUnitRight()) && (await isExchangeRight()) && (await addition.mayAdd()),
    isReady: exchange.types.length === 0 || exchange.chosen !== undefined,
    save,
  });
  // Having `onPress` but no value makes `OfferPage` count this row as unchosen and name it beneath
  // the submit button.
  const exchangeType = {
    title: '交易方式',
    value: exchange.chosen?.ValueName,
    onPress: () => setChoosing(true),
  };
  // The spread keeps the status and the reload function, while `data` is narrowed to the list of
  // games inside the answer.
  return (
    <>
      <AddPage
        form={form}
        showsTerms={goods !== undefined}
        games={{ ...opened, data: opened.data?.GameOtherIds }}
        Picker={AddMembreShoppingQFSelectView}
        goods={goods}
        onPick={pick}
        moreFacts={exchange.types.length > 0 ? [exchangeType] : []}
      />
      <ExchangeTypeSelectDialog
        visible={isChoosing}
        data={exchange.types}
        defSelect={exchange.chosen?.ValueId}
        sureClick={(type) => {
          exchange.choose(type);
          setChoosing(false);
        }}
        closeClick={() => setChoosing(false)}
      />
    </>
  );
}
