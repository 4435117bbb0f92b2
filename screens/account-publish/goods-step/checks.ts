/*
 * Finds the first reason that keeps the seller on the goods step and returns it as text, or
 * `undefined` if there is none. `complaintAbout` looks for missing answers first and for malformed
 * ones last, with `pictureComplaint` in between. Both judge the draft that the caller passes in
 * along with the loaded goods.
 */
import { WECHAT_PLATFORM } from '#/core/api/goods/publishing';
import { checkFormDatasCompleted, checkFormDataValidity } from '#/core/forms/checks';
import type { FieldCheckResult } from '#/core/forms/values';
import type { PublishDraft } from '#/core/publish/draft';
import { Section } from '#/core/publish/rows';
import { isFilled } from '#/core/validation/emptiness';
import { isAccountDeal, isEquipment } from './asked';
import type { GoodsLoads } from './useGoodsLoads';

export const NO_TITLE = '商品标题未填写';

export type GoodsEntry = Pick<GoodsLoads, 'info' | 'shop' | 'stored' | 'screenshotsBy'> & {
  draft: PublishDraft;
};

function pictureComplaint({ info, shop, stored, draft, screenshotsBy }: GoodsEntry) {
  const { isOfficial, isChecked } = screenshotsBy(draft);
  // Equipment needs a picture in any case, an account deal only if neither the screenshot check
  // nor official pictures vouch for it.
  const mustShow = (isAccountDeal(info.dealType) && !isChecked && !isOfficial) || isEquipment(info);
  if (mustShow && draft.uploadedImgs.length === 0) return '请上传商品图片';

  const mustScan = isOfficial && shop.ThirdGamePlatform === WECHAT_PLATFORM;
  // Goods stored with official pictures count as permitted, so editing them takes no new scan.
  const isPermitted = draft.thirdAuthorizeId || stored?.TradeSeleteItems?.IsThirdScreenshot;
  return mustScan && !isPermitted ? '请完成扫码授权' : undefined;
}

/** The first reason why the seller cannot go on, as shown to them. */
export function complaintAbout(entry: GoodsEntry) {
  const { shop, draft } = entry;
  const fields = shop.GoodsAttributesList ?? [];
  // An attribute without a name leaves just the error, with no "null" or stray colon before it.
  const inWords = ({ row, error }: FieldCheckResult) =>
    [fields[row]?.TypeName, error].filter(Boolean).join('：');
  const [missing] = checkFormDatasCompleted(draft.attrValues, fields, 'AttrForm', Section.Goods);
  if (missing) return inWords(missing);

  if (!isFilled(draft.goodsTitle)) return NO_TITLE;
  if (!isFilled(draft.price)) return '商品价格未填写';
  // Accounts show no row for the count, but check it: a sold account has 0, and must not go on sale again.
  if (Number(draft.count) < 1) return '发布件数须大于1件';
  const complaint = pictureComplaint(entry);
  if (complaint) return complaint;

  const [malformed] = checkFormDataValidity(draft.attrValues, 'AttrForm', Section.Goods);
  return malformed && inWords(malformed);
}
