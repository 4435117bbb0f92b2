import { get, service } from '#/core/api/service';

export enum AdvertType {
  Launch = '4',
}

export interface AdvertRow {
  ImgUrl?: string;
  /** The link that the advert opens. */
  ExendInfo?: string;
  AdInfosModels?: AdvertRow[];
}

export const advertsApi = service('da', {
  byType: get<{ advertType: AdvertType }, AdvertRow[] | null>('/Api/AdvertisementQdApi/GetAdvertisingInfo'),
});
