/*
 * Turns a stored order into the record that the app receives, as seen by one viewer. The viewer's
 * role is worked out first, because the fee and the comment flag depend on it. Account orders get
 * extra facts, and `order.shown` is spread last so that an order can override any computed field.
 */
import dayjs from 'dayjs';
import { CurrentRole, OrderDealType, OrderStatus } from '#/core/api/order/codes';
import { NOT_INSURED, type OrderRecord, SellerScreenshots } from '#/core/api/order/orders';
import type { Clock } from '#/sandbox/world/clock';
import { type Order, type OrderLine, roleIn } from '#/sandbox/world/orders/record';
import { saleCostsOf } from '#/sandbox/world/orders/saleCosts';

const EXTRACTABLE = [OrderStatus.PurchaseConfirmed, OrderStatus.ExtractingAccount, OrderStatus.Completed];

/**
 * Words the amount of one line. The test is for the presence of the `unit` key, which also tells
 * the two kinds of listing apart for the type checker. Otherwise the count is multiplied by the
 * size of one piece: 3 pieces of 100 units read as 300 and the unit's name. A listing without
 * units is counted in 件.
 */
function quantityOf({ listing, count }: OrderLine) {
  if ('unit' in listing) return `${count}${listing.unit}`;
  return listing.units ? `${count * listing.units.count}${listing.units.name}` : `${count}件`;
}

function accountFacts({ status, screenshots, paidAt }: Order): Partial<OrderRecord> {
  // Matters only once the order is paid. Before that the answer is `None`, even if there are
  // pictures.
  const sellerMay = screenshots.seller.length > 0 ? SellerScreenshots.MayView : SellerScreenshots.MayUpload;
  return {
    IsAllowSubmit: EXTRACTABLE.includes(status),
    IsAllowScreenShot: screenshots.service.length > 0,
    IsSupportTransferAccount: true,
    AllowSellerUploadScreenshot: paidAt ? sellerMay : SellerScreenshots.None,
  };
}

export function toOrderRecord(order: Order, viewerId: string, clock: Clock): OrderRecord {
  // A viewer who is no party to the order gets the buyer's view, and so the buyer's fee.
  const role = roleIn(order, viewerId) ?? CurrentRole.Buyer;
  return {
    Id: order.id,
    Status: order.status,
    CurrentRole: role,
    Goods: order.lines.map(({ listing, count, unitPrice, shown }) => ({
      GoodsId: listing.number,
      Title: listing.title,
      DealType: order.dealType,
      DealPrice: unitPrice,
      Price: unitPrice,
      GoodsCount: count,
      LastOtherId: listing.lastId,
      ShopType: listing.goodsTypeId,
      ...shown,
    })),
    Price: order.price,
    ServiceFee: role === CurrentRole.Seller ? saleCostsOf(order).fee : order.fee,
    RedPacketMoney: order.redPacket,
    IsRefundRedPacket: order.redPacket > 0 && order.status === OrderStatus.Cancelled,
    PayTime: order.paidAt ?? '',
    StatusRemark: order.remark,
    IsShowRefund: order.refunds.length > 0,
    IsComment: order.commentedBy.includes(role),
    ReceivedGoodsRemainTime: order.autoConfirmAt
      ? Math.ceil(dayjs(order.autoConfirmAt).diff(clock.now()) / 1000)
      : 0,
    NumberDescription: order.lines.map(quantityOf).join('，'),
    BuyInsuranceType: NOT_INSURED,
    ...(order.dealType === OrderDealType.Account && accountFacts(order)),
    ...order.shown,
  };
}
