import { useState } from 'react';
import { useDecision } from '#/components/dialogs/useDecision';
import { collectionApi } from '#/core/api/goods/collection';
import { toggled } from '#/core/forms/toggled';
import type { PageContext } from '#/core/hooks/pages';
import { usePagedList } from '#/core/hooks/usePagedList';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { call } from '#/core/request/call';
import { hasNoAnswer } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { type Favourite, getList } from './collectionRows';

export function useMyCollection() {
  const decide = useDecision();
  /** The ticked goods numbers. Missing outside manage mode. */
  const [ticked, setTicked] = useState<readonly string[]>();

  const list = usePagedList({
    load: (PageIndex, { rows, options }: PageContext<Favourite>) => getList(PageIndex, rows.length, options),
    onAnew: () => setTicked(undefined),
  });

  const numbers = list.rows.map((row) => row.ShopNumber);
  const ShopNumberList = numbers.filter((number) => ticked?.includes(number));
  const isAllSelected = numbers.length > 0 && ShopNumberList.length === numbers.length;

  const deleteList = useSubmitLock(async () => {
    if (!(await decide({ title: '您确认要取消收藏吗？' }))) return;
    const removed = await call(collectionApi.remove, { ShopNumberList });
    // Without an answer, reload. What has not been removed stays ticked.
    if (hasNoAnswer(removed)) return list.reload();
    if (!removed.ok) return;
    ToastUtil.showText('已取消收藏');
    setTicked(undefined);
    list.drop((row) => ShopNumberList.includes(row.ShopNumber));
  });

  return {
    list,
    ticked,
    isAllSelected,
    isAnySelected: ShopNumberList.length > 0,
    deleteList,
    toggleManaging: () => setTicked((now) => (now ? undefined : [])),
    toggleAll: () => setTicked(isAllSelected ? [] : numbers),
    toggle: (number: string) => setTicked((now) => now && toggled(now, number)),
  };
}
