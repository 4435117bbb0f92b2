import { receivingOffersApi } from '#/core/api/goods/merchantOffers';
import { appEvents } from '#/core/events/appEvents';
import { closeScreen } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { receiveOfferChange } from './bodies';
import { loadedTerms } from './loadedTerms';
import { OfferPage } from './OfferPage';
import { showRefusedSave } from './showRefusedSave';
import { type OfferTerms, TERM_RULES } from './terms';
import { useOfferForm } from './useOfferForm';

/** The service's message for missing settings. The form then closes, as the list has the button for them. */
const LACKS_SETTINGS = '请填写收货设置';

/** Edits an offer to buy goods from sellers: the quantities, the price and the state. */
export function EditReceiveGoods({ route }: ScreenProps<'EditReceiveGoods'>) {
  const { item, MerchantType } = route.params;
  const { TotalQuantity: stock, MinQuantity: least, MaxQuantity: most } = item;

  async function save(terms: OfferTerms) {
    const Goods = [receiveOfferChange(item, terms)];
    const answer = await call(receivingOffersApi.save, { Goods }, { quiet: true });
    if (answer.ok) ToastUtil.showText('编辑成功！');
    // Reload the list even after a refusal: the offer may have changed elsewhere.
    appEvents.emit('ReceivingStoreManagement');
    if (answer.ok || showRefusedSave(answer) === LACKS_SETTINGS) closeScreen(route.key);
  }

  const form = useOfferForm({
    ...loadedTerms(item, { stock, least, most }),
    rules: TERM_RULES.EditReceiveGoods,
    merchant: MerchantType,
    save,
  });
  const facts = [
    { title: '游戏区服', value: item.GameQuFuName },
    { title: '商品类型', value: item.GameGoodsName },
  ];
  return <OfferPage form={form} facts={facts} submitLabel="保存" />;
}
