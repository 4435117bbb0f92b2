import { get, service } from '#/core/api/service';

/** A game whose accounts some merchants buy back. */
export interface RecycleGame {
  Id: string;
  Name: string;
  /** An address without a scheme. */
  ImgUrl?: string;
}

export interface RecycleMerchant {
  Id: string;
  MerchantPic?: string;
  MerchantTitle: string;
  MerchantJianJie?: string;
}

export interface RecycleMerchantStatus {
  IsOpen?: boolean;
  /** Contains "linkUrl=", followed by the key of a chat link. */
  MerchantOpenUrl?: string;
}

export const recyclingApi = service('da', {
  games: get<undefined, RecycleGame[] | null>('/Api/AdvertisementQdApi/GetRecycleList'),
  merchants: get<{ id: string }, RecycleMerchant[] | null>('/Api/AdvertisementQdApi/GetMerchantList'),
  merchantStatus: get<{ id: string }, RecycleMerchantStatus | null>(
    '/Api/AdvertisementQdApi/GetRecycleMerchantStatus',
  ),
});
