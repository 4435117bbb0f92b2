import { easyDetailApi, type GoodsEasyDetail } from '#/core/api/goods/easyDetail';
import { sellerShopApi } from '#/core/api/goods/sellerShop';
import { useLatest } from '#/core/hooks/useLatest';
import { useLoad } from '#/core/hooks/useLoad';
import { findUnpaidOrder } from '#/core/orders/unpaidOrder';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { dataOrNull, type Outcome } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { findOnSale } from '#/screens/order-confirm/ordering/findOnSale';
import { useTradeInfo } from '#/screens/order-confirm/ordering/useTradeInfo';
import { hasChanged, priceChange } from '#/screens/order-confirm/ordinary/rules';

const CONFIRMATION_PROMPT = 7;

interface OrderableGoods extends GoodsEasyDetail {
  /** Sold out, but for the pieces that the buyer's own unpaid order holds. The new order replaces that one. */
  isHeld?: boolean;
}

interface Reading {
  /** The goods whose price, stock and version the order uses. */
  goods: OrderableGoods | undefined;
  /** The goods as last loaded. */
  record: GoodsEasyDetail | undefined;
  /** Whether the buyer has seen another version. */
  isChanged: boolean;
  /** What has changed since, in words. */
  change?: string;
}

/**
 * If the goods are sold out, adds the pieces in the buyer's own unpaid order. Fails if that order can't be looked up.
 */
async function withHeld(
  goods: GoodsEasyDetail | null | undefined,
  options?: CallOptions,
): Promise<Outcome<OrderableGoods | undefined>> {
  if (!goods || Number(goods.Count) > 0) return { ok: true, data: goods ?? undefined };
  const own = await findUnpaidOrder(goods.ShopNumber, options);
  if (!own.ok) return own;
  return { ok: true, data: own.data ? { ...goods, Count: own.data.count, isHeld: true } : goods };
}

/** The goods that are being ordered, with their seller and their game. */
export function useGoods(shopNumber: string, goodsVersion: number | undefined) {
  const getListEasyDetail = (options?: CallOptions) => call(easyDetailApi.list, [shopNumber], options);
  const opening = useLoad<Reading>(async (options) => {
    const answer = await getListEasyDetail(options);
    if (!answer.ok) return answer;
    const found = await withHeld(answer.data?.[0], options);
    if (!found.ok) return found;
    const goods = found.data;
    const isChanged = goods !== undefined && hasChanged(goods, goodsVersion);
    return { ok: true, data: { goods, record: goods, isChanged } };
  });
  const seller = useLoad((options) =>
    call(sellerShopApi.info, { ShopNumber: shopNumber }, { ...options, quiet: true }),
  );
  const latest = useLatest();

  const { goods, record, isChanged = false, change } = opening.data ?? {};
  const tradeType = goods?.DealType ?? 0;
  const trade = useTradeInfo({
    listing: goods,
    prompt: tradeType > 0 ? { tradeType, infoType: CONFIRMATION_PROMPT } : undefined,
  });

  /** Call when an order was refused, or would be. The next one uses the goods as they are now. */
  async function renew() {
    const isCurrent = latest.begin();
    const now = dataOrNull(await withHeld(dataOrNull(await getListEasyDetail({ quiet: true }))?.[0]));
    if (!now || !isCurrent()) return;
    opening.setData((before) => ({
      goods: now,
      record: now,
      isChanged: before.isChanged || hasChanged(now, before.goods?.EditNo ?? undefined),
      change: priceChange(before.goods, now),
    }));
  }

  return {
    ...trade,
    shopNumber,
    opening,
    goods,
    record,
    isChanged,
    change,
    seller,
    /** Loads the goods again. Returns `undefined` if that fails, finds nothing, or a newer request has started. */
    async readAgain() {
      const isCurrent = latest.begin();
      const now = dataOrNull(await getListEasyDetail())?.[0];
      if (!now || !isCurrent()) return undefined;
      opening.setData((before) => ({ ...before, record: now }));
      return now;
    },
    renew,
    /** Whether the goods are unchanged, and at least `needed` pieces are left. */
    async isAsShown(needed: number) {
      const now = await findOnSale(shopNumber);
      if (!now) return false;
      const isScarce = Number(now.Count) < needed;
      if (!isScarce && !hasChanged({ EditNo: now.GoodsVersion }, goods?.EditNo ?? undefined)) return true;
      if (isScarce) ToastUtil.showText('商品库存不足，请核对后再提交订单');
      await renew();
      return false;
    },
  };
}

export type OrderedGoods = ReturnType<typeof useGoods>;
