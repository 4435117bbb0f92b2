import { useState } from 'react';
import {
  ALL_NOTICES_CATEGORY,
  type Article,
  articlesApi,
  type ContentCategory,
  serviceArticlesApi,
} from '#/core/api/cms/articles';
import { isPartPage } from '#/core/hooks/endRules';
import { useLoad } from '#/core/hooks/useLoad';
import { usePagedList } from '#/core/hooks/usePagedList';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';

const PAGE_SIZE = 50;

const ALL: ContentCategory = { Title: '全部', CategoryNum: ALL_NOTICES_CATEGORY };

const getDirectlyListByCategoryNum = (options: CallOptions) =>
  call(articlesApi.categories, { categoryNum: ALL_NOTICES_CATEGORY }, options);

/** All notices come at once, those of one category in pages. */
async function getAllListByCategoryNum(categoryNum: string, pageIndex: number, options?: CallOptions) {
  if (categoryNum === ALL_NOTICES_CATEGORY) {
    const all = await call(serviceArticlesApi.all, { categoryNum }, options);
    return all.ok ? { rows: all.data ?? [], ended: true } : all;
  }
  const page = await call(
    serviceArticlesApi.countedPage,
    { categoryNum, pageIndex, pageSize: PAGE_SIZE },
    options,
  );
  if (!page.ok) return page;
  const rows = page.data?.PageResult ?? [];
  return { rows, ended: isPartPage(rows, PAGE_SIZE) };
}

export function useNotices() {
  const categories = useLoad(getDirectlyListByCategoryNum);
  const [chosen, setChosen] = useState(ALL_NOTICES_CATEGORY);
  const list = usePagedList<Article>({
    key: chosen,
    enabled: categories.status === 'ready',
    keyOf: ({ Id }) => Id,
    load: (pageIndex, { options }) => getAllListByCategoryNum(chosen, pageIndex, options),
  });

  const chips = [ALL, ...(categories.data ?? [])].map(({ Title, CategoryNum }) => ({
    title: Title,
    categoryNum: String(CategoryNum),
  }));

  return {
    categories,
    chips,
    chosen,
    list,
    /** A press on the chip that is already chosen reloads its notices. */
    choose: (categoryNum: string) => (categoryNum === chosen ? list.reset() : setChosen(categoryNum)),
  };
}
