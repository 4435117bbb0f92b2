import { useState } from 'react';
import { type ChargeDenomination, denominationsApi } from '#/core/api/goods/denominations';
import { easyDetailApi } from '#/core/api/goods/easyDetail';
import { useLoad } from '#/core/hooks/useLoad';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { saveNumber } from '#/core/money/format';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { useFieldVisit } from '#/screens/order-confirm/amount/useFieldVisit';
import { isAsShown } from '#/screens/order-confirm/offers/isAsShown';
import { findOnSale } from '#/screens/order-confirm/ordering/findOnSale';
import type { Held } from '#/screens/order-confirm/ordering/useFormerOrder';
import {
  countOnLeaving,
  type DenominationRow,
  rowOf,
  stockOf,
  totalOf,
  typedCount,
} from '#/screens/order-confirm/top-up/denominations';

/**
 * The goods and the denominations for sale, with their counts. A repeat charge has a list, whose first row stands for
 * the goods. Any other top-up has one row: the goods themselves.
 */
export function useTopUpGoods(shopNumber: string, isXc: boolean) {
  const getRenewals = (options?: CallOptions) => call(denominationsApi.list, { shopNumber }, options);
  const renewals = useLoad(getRenewals, { key: shopNumber, enabled: isXc });
  const [goodsNumber, setGoodsNumber] = useState(isXc ? undefined : shopNumber);
  // Keep the first row's number. Once that row is sold out, another comes first, but the form must stay the same.
  const firstRow = renewals.data?.[0]?.ShopNumber;
  if (goodsNumber === undefined && firstRow !== undefined) setGoodsNumber(firstRow);
  const detail = useLoad((options) => call(easyDetailApi.list, [goodsNumber ?? ''], options), {
    key: goodsNumber,
    enabled: goodsNumber !== undefined,
  });
  const goods = detail.data?.[0] ?? undefined;
  const getShop = (options?: CallOptions) => call(denominationsApi.ofShop, { shopNumber }, options);
  const shop = useLoad(getShop, { key: shopNumber, enabled: !isXc && goods !== undefined });
  const list = isXc ? renewals : shop;

  const [counts, setCounts] = useState<Record<string, string>>({});
  const visit = useFieldVisit();
  const rowsOf = (offered: readonly ChargeDenomination[]) =>
    offered
      .filter((row) => isXc || row.ShopNumber === goods?.ShopNumber)
      .map((row) => rowOf(row, counts[row.ShopNumber], isXc ? '0' : '1'));
  const rows = rowsOf(list.data ?? []);
  /**
   * The total for what is still available, counting the pieces `held` by a former order, which `offered` may leave out.
   */
  const costOf = (held?: Held) => (offered: readonly ChargeDenomination[]) =>
    totalOf(
      rows.map((row) => {
        const now = offered.find(({ ShopNumber }) => ShopNumber === row.ShopNumber);
        const left = held ? held(row.ShopNumber) + (now ? stockOf(now) : 0) : stockOf(row);
        return { ...row, ...now, buyNum: String(Math.min(Number(row.buyNum), left)) };
      }),
    );
  /** The goods' own price, used until their row has loaded. */
  const price = !isXc && shop.status !== 'ready' ? goods?.PromotionPrice : undefined;
  const setCount = (number: string, buyNum: string) => setCounts((now) => ({ ...now, [number]: buyNum }));
  /** Call when a button is pressed. An empty count then becomes 0, which drops the row, not 1 as on blur. */
  function settle() {
    if (!visit.settle()) return;
    setCounts((now) => Object.fromEntries(Object.entries(now).map(([row, text]) => [row, text || '0'])));
  }

  return {
    goods,
    rows,
    total: price === undefined ? list.data && totalOf(rows) : saveNumber(price, 2),
    /** The props of a row's `Stepper`. */
    counting: (row: DenominationRow) => ({
      visit,
      onStep(count: string) {
        settle();
        setCount(row.ShopNumber, count);
      },
      onChangeText: (text: string) => setCount(row.ShopNumber, typedCount(text, stockOf(row))),
      onLeave: () => setCount(row.ShopNumber, countOnLeaving(row.buyNum, stockOf(row))),
    }),
    settle,
    async isAsShown(isStillThere: IsStillThere, held?: Held) {
      const replaced = held ? rows.filter(({ buyNum }) => Number(buyNum) > 0) : [];
      const onSale = await Promise.all(replaced.map(({ ShopNumber }) => findOnSale(ShopNumber)));
      return (
        onSale.every(Boolean) && isAsShown(isStillThere, list, isXc ? getRenewals : getShop, costOf(held))
      );
    },
    reload: list.reload,
    /** The load that the rows depend on at the moment. */
    source: isXc ? renewals : goods ? shop : detail,
    loads: [detail, list],
  };
}

export type TopUpGoods = ReturnType<typeof useTopUpGoods>;
