import { get, service } from '#/core/api/service';

/** The result code of a list query that must wait for a captcha. */
export const LIST_LOCKED = 7001;

export interface ListCaptchaAnswer {
  Ticket: string;
  Randstr: string;
  /** The `ResultMsg` of the list query that was refused. */
  guid: string;
}

/** Unlocks the goods list after too many queries. */
export const listCaptchaApi = service('goods', {
  config: get<undefined, { AppId: string; AidEncrypted: string }>('/Api/CheckCode/ShopListCodeConfig'),
  clear: get<ListCaptchaAnswer>('/Api/CheckCode/ClearShopListCode'),
});
