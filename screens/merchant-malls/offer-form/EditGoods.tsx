/*
 * Edits an existing mall offer in the shared offer form. The form starts from the terms of the
 * route's item, and saving sends them back as a change to that same item. An accepted save closes
 * the screen, while a refused one shows the reason and leaves the form open.
 */
import { mallOffersApi } from '#/core/api/goods/merchantOffers';
import { appEvents } from '#/core/events/appEvents';
import { closeScreen } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { mallOfferChange } from './bodies';
import { loadedTerms } from './loadedTerms';
import { OfferPage } from './OfferPage';
import { showRefusedSave } from './showRefusedSave';
import { type OfferTerms, TERM_RULES } from './terms';
import { useOfferForm } from './useOfferForm';

/** Changes the stock, the price and the state of an offer of either mall. */
export function EditGoods({ route }: ScreenProps<'EditGoods'>) {
  const { item, MerchantType } = route.params;

  async function save(terms: OfferTerms) {
    // The service takes a list of changes, and this form sends exactly one.
    const Goods = [mallOfferChange(item, terms)];
    const answer = await call(mallOffersApi.save, { Goods }, { quiet: true });
    if (answer.ok) ToastUtil.showText('编辑成功');
    // Reload the list even after a refusal: the offer may have changed elsewhere.
    appEvents.emit('MemberShoppingMall');
    if (!answer.ok) return showRefusedSave(answer);
    // Reached only after success, so a refused merchant keeps the entries and can correct them.
    closeScreen(route.key);
  }

  const form = useOfferForm({
    ...loadedTerms(item, { stock: item.Inventory }),
    rules: TERM_RULES.EditGoods,
    merchant: MerchantType,
    save,
  });
  // None of these rows has an `onPress`, so the goods are fixed and `OfferPage` never asks for a
  // choice. The exchange type is left out if the offer has none.
  const facts = [
    { title: '游戏区服', value: item.GameQuFuName },
    { title: '商品类型', value: item.GameGoodsName },
    ...(item.TransactionModel ? [{ title: '交易方式', value: item.TransactionModel }] : []),
  ];
  return <OfferPage form={form} facts={facts} submitLabel="保存" />;
}
