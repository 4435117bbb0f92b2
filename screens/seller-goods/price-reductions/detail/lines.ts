/*
 * Turns the detail of one price-reduction request into the label and value pairs that its screen
 * shows. Times, amounts and the deal type become text here. The game, the server route and the
 * goods types are read from the `gameInfo` of the listed request, so the caller must pass that
 * request along with the detail.
 */
import dayjs from 'dayjs';
import type { PriceReductionOrderDetail } from '#/core/api/order/priceReductions';
import { placeNamesOf } from '#/core/catalogue/placeNames';
import { DATE_TIME } from '#/core/dates/format';
import type { Amount } from '#/core/money/decimal';
import { saveNumber } from '#/core/money/format';
import { handleDealType } from '#/core/orders/dealTypeWords';
import type { ListedRequest } from '#/core/orders/priceReductions';
import { isFilled } from '#/core/validation/emptiness';

const money = (amount: Amount) => `¥${saveNumber(amount, 2)}`;
/**
 * A missing or empty time has to be caught here, since dayjs reads undefined as the present
 * moment.
 */
const time = (text: string | undefined) => (text ? dayjs(text).format(DATE_TIME) : '');

/** What the screen says of a request: labels and values, from top to bottom. */
export function linesOf(detail: PriceReductionOrderDetail, { gameInfo }: ListedRequest) {
  const { game, route, types } = placeNamesOf(gameInfo);
  const lines: [label: string, value: string | number | undefined][] = [
    ['创建时间', time(detail.CreateTime)],
    ['商品编号', detail.GoodsNum],
    ['有效期', `${detail.Validity ?? ''}天`],
    ['过期时间', time(detail.ExpireTime)],
    ['库存', detail.Inventory],
    ['交易方式', handleDealType(detail.DealType)],
    ['商品名称', detail.Title],
    ['游戏区服', [game, ...route].filter(Boolean).join('/')],
    ['商品类型', types.join('/')],
    ['商品原价', money(detail.OriginalPrice)],
    ['求降价出价', money(detail.DealPrice)],
    ['求降价件数', detail.DealNum],
    ['降价后金额', money(detail.TotalPrice)],
    ['状态', detail.State],
  ];
  // The reason of a failure goes last, and requests without one get no blank row for it.
  return isFilled(detail.Reson) ? [...lines, ['失败原因', detail.Reson] as const] : lines;
}
