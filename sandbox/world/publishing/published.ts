/*
 * Builds the rows of a seller's list of goods and decides which goods a tab or a keyword selects.
 * A row combines the present state of the goods, such as price and stock, with what only the
 * publication knows, such as the deposit and the account. Remaining time is measured against the
 * clock that is passed in.
 */
import dayjs from 'dayjs';
import { SpecialAttribute } from '#/core/api/form/codes';
import { GoodsSecurityCode } from '#/core/api/goods/codes';
import type { PublishedGoodsRow } from '#/core/api/goods/publishedGoods';
import { ShopState } from '#/core/api/goods/shopDetail';
import { PublishedGoodsStatus as Status } from '#/core/api/order/codes';
import type { Clock } from '#/sandbox/world/clock';
import type { Goods } from '#/sandbox/world/goods/record';
import { statedIn } from '#/sandbox/world/publishing/gameAccounts';
import type { Publication } from '#/sandbox/world/publishing/publications';
import { rowVersionOf } from '#/sandbox/world/publishing/stored';
import { publishTermsOf } from '#/sandbox/world/publishing/terms';

/**
 * As a full Record, it stops compiling if a ShopState is added without a status.
 */
const STATUSES: Record<ShopState, Status> = {
  [ShopState.AwaitingReview]: Status.AwaitingReview,
  [ShopState.Approved]: Status.Approved,
  [ShopState.Rejected]: Status.Rejected,
  [ShopState.OffShelf]: Status.OffShelf,
  [ShopState.Expired]: Status.Expired,
};

/**
 * Higher statuses are cut down to this one, so a status of 4 counts as 3. A negative tab lists
 * everything.
 */
const OFF_SHELF_TAB = 3;

/** Whether a tab lists the goods. `AwaitingReview` and `Approved` have a tab each, the other states share the third. */
export const isUnderTab = ({ state }: Goods, tab: number) =>
  tab < 0 || Math.min(STATUSES[state], OFF_SHELF_TAB) === tab;

/**
 * The number must match in full, the title only in part and in either case. An empty keyword
 * matches all goods.
 */
export const matchesKeyword = ({ number, title }: Goods, keyword: string) =>
  number === keyword || title.toLowerCase().includes(keyword.toLowerCase());

/** Goods as their seller's list shows them. */
export function toPublishedGoods(goods: Goods, publication: Publication, clock: Clock): PublishedGoodsRow {
  const { request, deposit } = publication;
  // OverDay applies when the request names no ValidityDay, as in inferred requests. If both are
  // missing, the goods expire at the moment of their creation.
  const { OverDay = 0, MaxPublishCount } = publishTermsOf(goods.lastId, goods.goodsTypeId, request.DealType);
  // Without toppedUntil the end lies at the epoch, and the negative difference becomes 0. An end
  // 90 seconds ahead gives 90, and IsTop follows from that.
  const secondsOnTop = Math.max(0, dayjs(goods.toppedUntil ?? 0).diff(clock.now(), 'second'));
  return {
    GoodsNumber: goods.number,
    LastId: goods.lastId,
    GoodsType: goods.goodsTypeId,
    DealType: request.DealType,
    Status: STATUSES[goods.state],
    Title: goods.title,
    UnitPrice: goods.price,
    Inventory: goods.listedStock ?? goods.stock,
    ExpireDate: clock.stamp(
      dayjs(goods.createdAt).add(request.TransactionOptionsInfo.ValidityDay ?? OverDay, 'day'),
    ),
    IsTop: secondsOnTop > 0,
    TopRemainTime: secondsOnTop,
    IsCashPledge: goods.guarantees.includes(GoodsSecurityCode.Deposit),
    CashPledge: deposit,
    RoleName: goods.roleName ?? '',
    AccountNo: statedIn(request, SpecialAttribute.GameAccount),
    FailRemark: goods.failRemark ?? '',
    RowVer: rowVersionOf(goods),
    MinPublishQuantity: 1,
    MaxPublishQuantity: MaxPublishCount,
    IsAutoSend: goods.autoSend ?? false,
  };
}
