import { useState } from 'react';
import { gameInfoApi } from '#/core/api/game/gameInfo';
import { collectionApi } from '#/core/api/goods/collection';
import type { PageContext } from '#/core/hooks/pager';
import { usePagedList } from '#/core/hooks/usePagedList';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { COLLECTION_PAGE_SIZE, type Favourite, hasEnded, withLocation } from './collectionRows';

async function getList(PageIndex: number, held: number) {
  const page = await call(collectionApi.list, { PageIndex, PageSize: COLLECTION_PAGE_SIZE });
  if (!page.ok) return null;
  const rows = page.data?.PageResult ?? [];
  if (rows.length === 0) return { rows: [], ended: false };

  const GetInfoSearches = rows.map((row) => ({ LastId: row.LastId, GoodsTypeId: row.GoodsType }));
  const names = await call(gameInfoApi.rows, { GetInfoSearches });
  if (!names.ok) return null;
  return {
    rows: rows.map((row) => withLocation(row, names.data ?? [])),
    ended: hasEnded(held, rows.length, page.data.TotalRecord),
  };
}

export function useMyCollection() {
  /** The ticked goods numbers. Missing outside manage mode. */
  const [ticked, setTicked] = useState<readonly string[]>();

  const list = usePagedList({
    async load(PageIndex, { isFirst, rows, isCurrent }: PageContext<Favourite>) {
      const page = await getList(PageIndex, rows.length);
      if (page && isFirst && isCurrent()) setTicked(undefined);
      return page;
    },
  });

  const numbers = list.rows.map((row) => row.ShopNumber);
  const ShopNumberList = numbers.filter((number) => ticked?.includes(number));
  const isAllSelected = numbers.length > 0 && ShopNumberList.length === numbers.length;

  const deleteList = useSubmitLock(async () => {
    const removed = await call(collectionApi.remove, { ShopNumberList });
    if (!removed.ok) return;
    ToastUtil.showText('已取消收藏');
    setTicked(undefined);
    await list.reload();
  });

  return {
    list,
    ticked,
    isAllSelected,
    isAnySelected: ShopNumberList.length > 0,
    deleteList,
    toggleManaging: () => setTicked((now) => (now ? undefined : [])),
    toggleAll: () => setTicked(isAllSelected ? [] : numbers),
    toggle: (number: string) =>
      setTicked(
        (now) => now && (now.includes(number) ? now.filter((each) => each !== number) : [...now, number]),
      ),
  };
}
