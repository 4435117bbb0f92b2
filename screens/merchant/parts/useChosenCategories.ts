import { useRef, useState } from 'react';
import type { CategoryChoice } from '#/core/api/merchant/certificate';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { findGamesInOrder } from '#/core/queries/gameInfo';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { useUploadWatch } from '#/core/uploads/uploadWatch';
import { categoryNamesOf } from './categoryNames';

export interface ChosenCategory extends CategoryChoice {
  Route: string;
  Icon: string | undefined;
}

export const MOST_CATEGORIES = 30;

/** The business categories that an application asks for. */
export function useChosenCategories() {
  const [chosen, setChosen] = useState<readonly ChosenCategory[]>([]);
  // Two categories can be added before the next render. The second must see the first.
  const held = useRef(chosen);
  const isMounted = useIsMounted();
  const { watchUpload, haveArrived } = useUploadWatch();

  function hold(next: readonly ChosenCategory[]) {
    held.current = next;
    setChosen(next);
  }

  /** Adds a category. True if it is now among the chosen ones. */
  async function take(GoodsTypeId: string, LastId: string) {
    const hideLoading = ToastUtil.showLoadingWithText('');
    const answer = await findGamesInOrder([{ GoodsTypeId, LastId }]).finally(hideLoading);
    const entry = answer.ok ? answer.data[0]?.GameInfo : undefined;
    if (!entry || !isMounted()) return false;

    if (held.current.length >= MOST_CATEGORIES) {
      ToastUtil.showText(`选择经营类目最大不能超过${MOST_CATEGORIES}条`);
      return false;
    }
    if (held.current.some((each) => each.LastId === LastId && each.GoodsTypeId === GoodsTypeId)) {
      ToastUtil.showText('您选择的类目已存在！');
    } else {
      const { name: Route, icon: Icon } = categoryNamesOf(entry);
      hold([...held.current, { LastId, GoodsTypeId, Route, Icon }]);
    }
    return true;
  }

  function add(GoodsTypeId: string, LastId: string) {
    const taking = take(GoodsTypeId, LastId);
    watchUpload(taking);
    return taking;
  }

  function remove(category: ChosenCategory) {
    ToastUtil.showText('经营类目已删除!');
    hold(held.current.filter((each) => each !== category));
  }

  return {
    chosen,
    add,
    remove,
    /** The categories to send. Waits for those that are still being added; `undefined` if one of them failed. */
    async settle(): Promise<CategoryChoice[] | undefined> {
      if (!(await haveArrived()) || !isMounted()) return undefined;
      return held.current.map(({ LastId, GoodsTypeId }) => ({ LastId, GoodsTypeId }));
    },
  };
}
