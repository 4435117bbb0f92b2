import type { Page, PageQuery } from '#/core/api/paging';
import { get, service } from '#/core/api/service';

/** A notice or a help article. */
export interface Article {
  Id: string | number;
  Title: string;
  CreateTime?: string;
  UpdateTime?: string;
  /** HTML. */
  Content?: string;
}

export interface ContentCategory {
  Title: string;
  CategoryNum: string | number;
}

/** The notices on Home, which are one category of all notices. */
export const NOTICE_CATEGORY = '51';
export const ALL_NOTICES_CATEGORY = '5';
export const HELP_CATEGORY = '6';
export const ACTIVITY_CATEGORY = '23';

/** The service reads names in any letter case, and each screen sends its own spelling. */
type WholeCategory = { categoryNum: string } | { CategoryNum: string; PageIndex: number; pageSize: number };

export const articlesApi = service('cms', {
  newest: get<{ categoryNum: string; count: number }, Article[] | null>('/Api/content/GetListByCategoryNum'),
  byId: get<{ id: string | number }, Article>('/api/content/getbyid'),
  /** The whole category, unless a page is asked for. */
  page: get<WholeCategory, Article[] | null>('/Api/Content/GetAllListByCategoryNum'),
  /** A page with the total. */
  countedPage: get<PageQuery & { categoryNum: string }, Page<Article> | null>(
    '/api/Content/GetAllListByCategoryNumByPage',
  ),
  categories: get<{ categoryNum: string }, ContentCategory[] | null>(
    '/Api/Category/GetDirectlyListByCategoryNum',
  ),
});

/** The same operation as `countedPage`, as the notice centre spells it. */
export const noticesApi = service('cms', {
  page: get<{ categoryNum: string; pageIndex: number; pageSize: number }, Page<Article> | null>(
    '/api/content/GetAllListByCategoryNumByPage',
  ),
});
