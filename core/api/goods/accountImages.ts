import { postJson, service } from '#/core/api/service';

export const accountImagesApi = service('goods', {
  /** Adds the seller's screenshots to an account that has been ordered. */
  upload: postJson<{ ShopNo: string; ImagesUrl: string[] }>(
    '/Api/ShopAccountImageInfo/OrderDetailUploadImages',
  ),
});
