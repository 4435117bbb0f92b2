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

export const NOTICE_CATEGORY = '51';
export const ACTIVITY_CATEGORY = '23';

export const articlesApi = service('cms', {
  newest: get<{ categoryNum: string; count: number }, Article[] | null>('/Api/content/GetListByCategoryNum'),
  byId: get<{ id: string | number }, Article>('/api/content/getbyid'),
  page: get<{ CategoryNum: string; PageIndex: number; pageSize: number }, Article[] | null>(
    '/Api/Content/GetAllListByCategoryNum',
  ),
});
