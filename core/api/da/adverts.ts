import { get, service } from '#/core/api/service';

export enum AdvertType {
  HomeBackground = '1',
  HomeBanner = '2',
  HomePopUp = '3',
  Launch = '4',
  HomeActivities = '10',
  HomeTopBar = '314',
}

export interface AdvertRow {
  ImgUrl?: string;
  /** The link that the advert opens. */
  ExendInfo?: string;
  AdInfosModels?: AdvertRow[];
}

export const advertsApi = service('da', {
  byType: get<{ advertType: AdvertType }, AdvertRow[] | null>('/Api/AdvertisementQdApi/GetAdvertisingInfo'),
  top: get<{ advertType: AdvertType; top: number }, AdvertRow[] | null>(
    '/Api/AdvertisementQdApi/GetTopAdvert',
  ),
});
