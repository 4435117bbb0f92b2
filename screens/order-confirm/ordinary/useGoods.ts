import { useState } from 'react';
import { easyDetailApi, type GoodsEasyDetail } from '#/core/api/goods/easyDetail';
import { sellerShopApi } from '#/core/api/goods/sellerShop';
import { useLatest } from '#/core/hooks/useLatest';
import { useLoad } from '#/core/hooks/useLoad';
import { call } from '#/core/request/call';
import { dataOrNull } from '#/core/request/outcome';
import { useTradeInfo } from '#/screens/order-confirm/ordering/useTradeInfo';
import { hasChanged } from '#/screens/order-confirm/ordinary/rules';

const CONFIRMATION_PROMPT = 7;

/** The goods that are being ordered, with their seller and their game. */
export function useGoods(shopNumber: string, goodsVersion: number | undefined) {
  const getListEasyDetail = () => call(easyDetailApi.list, [shopNumber]);
  const opening = useLoad(async () => {
    const answer = await getListEasyDetail();
    if (!answer.ok) return answer;
    const goods = answer.data?.[0] ?? undefined;
    return { ok: true, data: { goods, isChanged: goods !== undefined && hasChanged(goods, goodsVersion) } };
  });
  const seller = useLoad(() => call(sellerShopApi.info, { ShopNumber: shopNumber }, { quiet: true }));
  const [reread, setReread] = useState<GoodsEasyDetail>();
  const latest = useLatest();

  const goods = opening.data?.goods;
  const tradeType = goods?.DealType ?? 0;
  const trade = useTradeInfo({
    listing: goods,
    prompt: tradeType > 0 ? { tradeType, infoType: CONFIRMATION_PROMPT } : undefined,
  });

  return {
    ...trade,
    shopNumber,
    opening,
    /** As first loaded: the order keeps this price, stock and version. */
    goods,
    /** Whether the buyer has seen another version where they come from. */
    isChanged: opening.data?.isChanged ?? false,
    /** As last read. */
    record: reread ?? goods,
    seller,
    /** Nothing when the answer is a failure, is empty or has been overtaken. */
    async readAgain() {
      const isCurrent = latest.begin();
      const record = dataOrNull(await getListEasyDetail())?.[0];
      if (!record || !isCurrent()) return undefined;
      setReread(record);
      return record;
    },
  };
}

export type OrderedGoods = ReturnType<typeof useGoods>;
