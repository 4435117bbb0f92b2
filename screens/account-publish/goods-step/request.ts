import type { GoodsStepRequest } from '#/core/navigation/params/accountPublish';
import { statedGoods } from '#/core/publish/request';
import { isPublishedAsAccount } from './asked';
import type { GoodsEntry } from './checks';

/** The publish request, as far as this step fills it in. */
export function toGoodsRequest({ info, shop, draft, screenshotsBy }: GoodsEntry): GoodsStepRequest {
  const { isOfficial, isChecked } = screenshotsBy(draft);
  const appearance = {
    Description: draft.description ?? '',
    PictureInfoList: isOfficial ? [] : draft.uploadedImgs.map(({ url }) => ({ Url: url })),
    IsThirdScreenshot: isOfficial,
  };
  return {
    Title: draft.goodsTitle,
    ...statedGoods({ shop, draft }),
    ...(isPublishedAsAccount(info)
      ? { Count: 1, GoodAccountInfo: { ...appearance, IsScreenshotAuthentication: isChecked && !isOfficial } }
      : { Count: String(draft.count), GoodEquipInfo: appearance }),
    ...(draft.thirdAuthorizeId && { ThirdAuthorizeId: draft.thirdAuthorizeId }),
  };
}
