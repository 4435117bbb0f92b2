/*
 * Shows the offers a merchant makes to buy goods. A fixed setup goes to the hook that loads and
 * changes offers, and the hook's result goes to the shared list screen. What this screen adds is a
 * leading button in each row, which opens its settings screen through `openFor`.
 */
import { CardButton } from '#/components/order/card/CardButton';
import { type ReceiveOffer, receivingOffersApi } from '#/core/api/goods/merchantOffers';
import { MerchantType } from '#/core/api/merchant/merchantInfo';
import { pushTitled } from '#/core/navigation/navigate';
import { call } from '#/core/request/call';
import { OfferList } from './list/OfferList';
import type { Named, OfferListSetup } from './list/setup';
import { useOffers } from './list/useOffers';
import { nameReceivingOffer } from './names';
import { yuanPerUnitOf } from './prices';

/**
 * Stays outside the component so that `reloadsOn` keeps its identity. `useOffers` subscribes in an
 * effect that depends on this array, and a new one at each render would make it subscribe anew
 * each time.
 */
const SETUP: OfferListSetup<ReceiveOffer> = {
  merchant: MerchantType.Receiving,
  load: (query, options) => call(receivingOffersApi.list, query, options),
  name: nameReceivingOffer,
  reloadsOn: ['AddReceiveGoods', 'ReceiveSetting', 'ReceivingStoreManagement'],
  changed: 'ReceivingStoreManagement',

  api: receivingOffersApi,
  done: { onShelf: '上架成功！', offShelf: '下架成功！', deleteGoods: '已删除！' },
  openAdding: () => pushTitled('AddReceiveGoods', '添加收货商品'),
  openEditing: (item) =>
    pushTitled('EditReceiveGoods', '编辑收货商品', { item, MerchantType: MerchantType.Receiving }),

  onShelfState: '正在收货',
  yuanPerUnit: yuanPerUnitOf,
  showsRemarks: true,
  isRuled: false,
};

/**
 * Gets the row as `openFor` found it after any reload that was due, which may differ from the row
 * that was pressed.
 */
const setShop = (item: Named<ReceiveOffer>) => pushTitled('ReceiveSetting', '收货设置', { item });

/** A receiving merchant's offers to buy from sellers. */
export function ReceivingStoreManagement() {
  const offers = useOffers(SETUP);
  return (
    <OfferList
      offers={offers}
      renderLeading={(offer) => (
        <CardButton isFitted label="收货设置" onPress={() => offers.openFor(offer, setShop)} />
      )}
    />
  );
}
