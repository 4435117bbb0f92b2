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

type NewestQuery = { categoryNum: string; count: number };

/** The service reads parameter names in any letter case, and each screen sends its own spelling. */
export const articlesApi = service('cms', {
  newest: get<NewestQuery, Article[] | null>('/Api/content/GetListByCategoryNum'),
  byId: get<{ id: string | number }, Article>('/api/content/getbyid'),
  /** The whole category, unless a page is asked for. */
  page: get<{ CategoryNum: string; PageIndex: number; pageSize: number }, Article[] | null>(
    '/Api/Content/GetAllListByCategoryNum',
  ),
  /** A page with the total. */
  countedPage: get<PageQuery & { categoryNum: string }, Page<Article> | null>(
    '/api/Content/GetAllListByCategoryNumByPage',
  ),
  categories: get<{ categoryNum: string }, ContentCategory[] | null>(
    '/api/Category/GetDirectlyListByCategoryNum',
  ),
});

/** The same operations, as the customer-service centre and the notice centre spell them. */
export const serviceArticlesApi = service('cms', {
  newest: get<NewestQuery, Article[] | null>('/api/content/GetListByCategoryNum'),
  all: get<{ categoryNum: string }, Article[] | null>('/api/content/GetAllListByCategoryNum'),
  countedPage: get<{ categoryNum: string; pageIndex: number; pageSize: number }, Page<Article> | null>(
    '/api/content/GetAllListByCategoryNumByPage',
  ),
});
