import type { Tab } from '#/components/tabs/TabStrip';
import { CurrentRole } from '#/core/api/order/codes';

/** As `TabStatus` or `DealType`: no filter. */
export const ALL = '-1';

/** The differences between the buyer's and the seller's lists. */
export interface Side {
  role: CurrentRole;
  /** The header's title while no deal type is chosen. */
  title: string;
  /** The keys are `TabStatus` codes, which mean different things for buyers and sellers. */
  tabs: readonly Tab<string>[];
  searchRoute: 'GoodsBuySearchList' | 'GoodsSaleSearchList';
}

export const BUYER: Side = {
  role: CurrentRole.Buyer,
  title: '我购买的商品',
  tabs: [
    { key: ALL, label: '全部' },
    { key: '1', label: '待支付' },
    { key: '2', label: '已支付' },
    { key: '3', label: '已发货' },
    { key: '4', label: '待评价' },
  ],
  searchRoute: 'GoodsBuySearchList',
};

export const SELLER: Side = {
  role: CurrentRole.Seller,
  title: '我出售的商品',
  tabs: [
    { key: ALL, label: '全部' },
    { key: '1', label: '已支付' },
    { key: '2', label: '已发货' },
    { key: '3', label: '待评价' },
  ],
  searchRoute: 'GoodsSaleSearchList',
};

export const tabStatusAt = ({ tabs }: Side, index = 0) => tabs[index]?.key ?? ALL;
