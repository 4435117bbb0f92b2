import type { Tab } from '#/components/tabs/TabStrip';
import { CurrentRole } from '#/core/api/order/codes';

/** The `TabStatus` for all requests. */
export const ALL = '-1';

/** What the buyer's screens and the seller's differ in. */
export interface Side {
  role: CurrentRole;
  /** Each `key` is a `TabStatus`. */
  tabs: readonly Tab<string>[];
  searchRoute: 'BuyerPriceReductionSearch' | 'SellerPriceReductionSearch';
}

const ANSWERED = [
  { key: '2', label: '待确认' },
  { key: '3', label: '已同意' },
  { key: '5', label: '已失败' },
];

export const BUYER: Side = {
  role: CurrentRole.Buyer,
  tabs: [{ key: ALL, label: '全部' }, { key: '1', label: '待支付' }, ...ANSWERED],
  searchRoute: 'BuyerPriceReductionSearch',
};

export const SELLER: Side = {
  role: CurrentRole.Seller,
  tabs: [{ key: ALL, label: '全部' }, ...ANSWERED],
  searchRoute: 'SellerPriceReductionSearch',
};
