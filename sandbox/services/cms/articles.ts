/*
 * Finds articles by category or id and serves them as cut lists, counted pages or one whole
 * article. The lists and pages go through `toRow`, which leaves out `Content`, so the body is
 * delivered by `byId` alone.
 */
import { ALL_NOTICES_CATEGORY, type Article, articlesApi } from '#/core/api/cms/articles';
import { refuse, serve } from '#/sandbox/gateway/handlers';
import { pageOf } from '#/sandbox/gateway/paging';
import { toNumber } from '#/sandbox/gateway/params';
import { articlesIn, articleWithId } from '#/sandbox/world/articles/articles';
import { NOTICE_CATEGORIES } from '#/sandbox/world/articles/notices';

const toRow = ({ Content: _content, ...row }: Article) => row;

export const articles = serve(articlesApi, {
  newest: ({ categoryNum, count }) => articlesIn(categoryNum).slice(0, toNumber(count, 10)).map(toRow),
  byId: ({ id }) => articleWithId(id) ?? refuse('内容不存在'),
  page(query) {
    const rows = articlesIn(query.CategoryNum);
    // With no page size the fallback is the number of rows, so the whole category is returned.
    return rows.slice(0, toNumber(query.pageSize, rows.length)).map(toRow);
  },
  countedPage: (query) => pageOf(articlesIn(query.categoryNum), query, toRow),
  // Categories exist under the all-notices number; any other number gives an empty list, not a
  // refusal.
  categories: ({ categoryNum }) =>
    categoryNum === ALL_NOTICES_CATEGORY
      ? NOTICE_CATEGORIES.map(({ Title, CategoryNum }) => ({ Title, CategoryNum }))
      : [],
});
