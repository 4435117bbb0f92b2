import { useState } from 'react';
import { easyDetailApi, type GoodsEasyDetail } from '#/core/api/goods/easyDetail';
import { sellerShopApi } from '#/core/api/goods/sellerShop';
import { useLatest } from '#/core/hooks/useLatest';
import { useLoad } from '#/core/hooks/useLoad';
import { call } from '#/core/request/call';
import { dataOrNull } from '#/core/request/outcome';
import { useTradeInfo } from '#/screens/order-confirm/ordering/useTradeInfo';

const CONFIRMATION_PROMPT = 7;

/** The goods that are being ordered, with their seller and their game. */
export function useGoods(shopNumber: string) {
  const getListEasyDetail = () => call(easyDetailApi.list, [shopNumber]);
  const opening = useLoad(getListEasyDetail);
  const seller = useLoad(() => call(sellerShopApi.info, { ShopNumber: shopNumber }, { quiet: true }));
  const [reread, setReread] = useState<GoodsEasyDetail>();
  const latest = useLatest();

  const goods = opening.data?.[0] ?? undefined;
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
    /** As last read. */
    record: reread ?? goods,
    seller: seller.data ?? {},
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
