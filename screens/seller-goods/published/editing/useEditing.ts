import { useRef, useState } from 'react';
import type { PublishedGoodsRow } from '#/core/api/goods/publishedGoods';
import { shopDetailApi } from '#/core/api/goods/shopDetail';
import { useLatest } from '#/core/hooks/useLatest';
import { call } from '#/core/request/call';

export interface Draft {
  GoodsNumber: string;
  /** Price and stock are unset until the seller touches them, and follow the row until then. */
  price?: string;
  stock?: string;
  /** Missing until it has loaded. */
  leastPrice?: number;
}

/** The new price and stock of the row being edited. Kept here, as the list recycles its row components. */
export function useEditing() {
  const [draft, setDraft] = useState<Draft>();
  const latest = useLatest();
  const awaitsFocus = useRef(false);

  const revise = (change: Partial<Draft>) => setDraft((known) => known && { ...known, ...change });

  async function findLeastPrice({ GoodsType }: PublishedGoodsRow, isCurrent: () => boolean) {
    const answer = await call(shopDetailApi.minPrice, { GoodsTypeId: GoodsType });
    if (answer.ok && isCurrent()) revise({ leastPrice: Number(answer.data) || 1 });
  }

  return {
    draft,

    start(row: PublishedGoodsRow) {
      const isCurrent = latest.begin();
      awaitsFocus.current = true;
      setDraft({ GoodsNumber: row.GoodsNumber });
      void findLeastPrice(row, isCurrent);
    },

    /** True once for each `start`: fields that scroll back into view must not take the focus again. */
    takeFocus() {
      const isDue = awaitsFocus.current;
      awaitsFocus.current = false;
      return isDue;
    },

    /** Stops editing these goods or, without a number, any goods. */
    stop: (GoodsNumber?: string) =>
      setDraft((known) => (GoodsNumber && known?.GoodsNumber !== GoodsNumber ? known : undefined)),

    setPrice: (price: string) => revise({ price }),
    setStock: (stock: string) => revise({ stock }),
  };
}
