import { GOODS } from '#/sandbox/world/goods/seeds';

/** A request of the demo buyer's for a lower price, which the seller turned down. Its money came back. */
export const FAILED_REDUCTION = {
  id: 'JJ20250318001',
  orderId: 'JD20250318001',
  buyer: 'buyer',
  goods: GOODS.sellerEquipment,
  offered: 88,
  reason: '卖家未同意降价',
};
