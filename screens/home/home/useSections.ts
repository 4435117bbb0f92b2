import { type Article, articlesApi, NOTICE_CATEGORY } from '#/core/api/cms/articles';
import { type AdvertRow, AdvertType, advertsApi } from '#/core/api/da/adverts';
import { type MenuEntry, MenuType, menusApi } from '#/core/api/menu/menus';
import {
  HomeActiveListDataKey,
  HomeBannerDataKey,
  HomeNoticeDataKey,
  HomeTopBackgrundImageKey,
  HomeTopBackgrundImageTopKey,
  HomeTopMenusDataKey,
} from '#/core/constants/storageKeys';
import { useLoad } from '#/core/hooks/useLoad';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { dataOrNull, type Outcome } from '#/core/request/outcome';
import { asList, asText, rowsOf, useCached } from '#/screens/home/parts/useCached';

const getTopBackgrundImage = (advertType: AdvertType, top: number, options?: CallOptions) =>
  call(advertsApi.top, { advertType, top }, options);
const getINdexMenus = (options?: CallOptions) =>
  call(menusApi.list, { type: MenuType.Home, top: 4 }, options);
const getBannerData = (options?: CallOptions) => getTopBackgrundImage(AdvertType.HomeBanner, 6, options);
const getNoticeData = (options?: CallOptions) =>
  call(articlesApi.newest, { categoryNum: NOTICE_CATEGORY, count: 6 }, options);
const getActiveList = (options?: CallOptions) =>
  call(advertsApi.byType, { advertType: AdvertType.HomeActivities }, options);

/** An answer without a row leaves the last picture in place. */
function usePicture(key: string, advertType: AdvertType, top: number) {
  const picture = useCached(key, asText);
  useLoad(async (options) => {
    const answer = await getTopBackgrundImage(advertType, top, { ...options, quiet: true });
    const [first] = rowsOf<AdvertRow>(dataOrNull(answer)) ?? [];
    if (first) picture.keep(first.ImgUrl ?? '');
    return answer;
  });
  return picture.value;
}

/** Stores every list that arrives, even an empty one. */
function useList<Row>(
  key: string,
  limit: number,
  load: (options?: CallOptions) => Promise<Outcome<Row[] | null>>,
) {
  const list = useCached(key, asList<Row>());
  useLoad(async (options) => {
    const answer = await load({ ...options, quiet: true });
    const rows = rowsOf<Row>(dataOrNull(answer));
    if (rows) list.keep(rows.slice(0, limit));
    return answer;
  });
  return list.value ?? [];
}

/** The sections that the services define for Home: first as stored last time, then as they answer. */
export function useSections() {
  const topPicture = usePicture(HomeTopBackgrundImageKey, AdvertType.HomeBackground, 6);
  const topBarPicture = usePicture(HomeTopBackgrundImageTopKey, AdvertType.HomeTopBar, 1);
  const menus = useList<MenuEntry>(HomeTopMenusDataKey, 4, getINdexMenus);
  const banners = useList<AdvertRow>(HomeBannerDataKey, 6, getBannerData);
  const notices = useList<Article>(HomeNoticeDataKey, 5, getNoticeData);
  const activities = useList<AdvertRow>(HomeActiveListDataKey, 10, getActiveList);
  return { topPicture, topBarPicture, menus, banners, notices, activities };
}
