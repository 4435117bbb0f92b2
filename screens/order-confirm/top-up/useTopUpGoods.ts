import { useState } from 'react';
import { denominationsApi } from '#/core/api/goods/denominations';
import { easyDetailApi } from '#/core/api/goods/easyDetail';
import { useLoad } from '#/core/hooks/useLoad';
import { saveNumber } from '#/core/money/format';
import { call } from '#/core/request/call';
import { type DenominationRow, totalOf } from '#/screens/order-confirm/top-up/denominations';

/**
 * The goods and the denominations that can be bought, with their counts. A repeat charge offers a list,
 * whose first row stands for the goods; any other top-up is the one row that its goods are.
 */
export function useTopUpGoods(shopNumber: string, isXc: boolean) {
  const renewals = useLoad(() => call(denominationsApi.list, { shopNumber }), {
    key: shopNumber,
    enabled: isXc,
  });
  const goodsNumber = isXc ? renewals.data?.[0]?.ShopNumber : shopNumber;
  const detail = useLoad(() => call(easyDetailApi.list, [goodsNumber ?? '']), {
    key: goodsNumber,
    enabled: goodsNumber !== undefined,
  });
  const goods = detail.data?.[0] ?? undefined;
  const shop = useLoad(() => call(denominationsApi.ofShop, { shopNumber }), {
    key: shopNumber,
    enabled: !isXc && goods !== undefined,
  });

  const [counts, setCounts] = useState<Record<string, string>>({});
  const offered = isXc ? renewals.data : shop.data?.filter((row) => row.ShopNumber === goods?.ShopNumber);
  const rows = (offered ?? []).map(
    (row): DenominationRow => ({ ...row, buyNum: counts[row.ShopNumber] ?? (isXc ? '0' : '1') }),
  );
  /** Until the row of the goods is there, their own price stands in. */
  const price = !isXc && shop.status !== 'ready' ? goods?.PromotionPrice : undefined;

  return {
    goods,
    rows,
    total: price === undefined ? offered && totalOf(rows) : saveNumber(price, 2),
    setCount: (number: string, buyNum: string) => setCounts((now) => ({ ...now, [number]: buyNum })),
    /** The load that the rows depend on at the moment. */
    source: isXc ? renewals : goods ? shop : detail,
    loads: [detail, isXc ? renewals : shop],
  };
}
