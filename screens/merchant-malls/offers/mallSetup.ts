/*
 * Builds the part of a list's setup that follows from the merchant and the kind of mall. It is
 * checked as a `Partial`, so required fields such as `name` and `reloadsOn` are left to whoever
 * uses it.
 */
import { type MallKind, type MallOffer, mallOffersApi } from '#/core/api/goods/merchantOffers';
import type { MerchantType } from '#/core/api/merchant/merchantInfo';
import { pushTitled } from '#/core/navigation/navigate';
import { call } from '#/core/request/call';
import type { OfferListSetup } from './list/setup';

/** What the lists of both malls have in common. */
export const mallSetup = (merchant: MerchantType, mall: MallKind) =>
  ({
    merchant,
    // Here `MerchantType` carries the kind of mall, while `openEditing` passes the merchant under
    // the same key. Don't swap the two.
    load: (query, options) => call(mallOffersApi.list, { ...query, MerchantType: mall }, options),
    changed: 'MemberShoppingMall',
    api: mallOffersApi,
    done: { onShelf: '上架成功', offShelf: '下架成功', deleteGoods: '已删除！' },
    openEditing: (item) => pushTitled('EditGoods', '编辑商城商品', { item, MerchantType: merchant }),
    onShelfState: '正在出售',
    isRuled: true,
  }) satisfies Partial<OfferListSetup<MallOffer>>;
