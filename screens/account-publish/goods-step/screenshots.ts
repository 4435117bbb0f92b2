import { type GameAttribute, GameAttributeType } from '#/core/api/game/goodsTypes';
import type { EditShop, PublishShop } from '#/core/api/goods/publishing';
import type { WizardChoice } from '#/core/navigation/params/accountPublish';
import type { PublishDraft } from '#/core/publish/draft';
import { isFilled } from '#/core/validation/emptiness';
import { readGameAttributes } from '#/screens/account-publish/parts/gameAttributes';
import { isAccountDeal } from './asked';

/** What the services say about the pictures of the goods. */
export interface ScreenshotTerms {
  info: Pick<WizardChoice, 'dealType'>;
  shop: PublishShop;
  /** The goods type's attributes. Empty unless an account is sold. */
  attributes: readonly GameAttribute[];
  /** The goods being edited. */
  stored?: EditShop;
}

/** What the seller has chosen. */
export type Entered = Pick<PublishDraft, 'takesOfficialPictures' | 'isScreenshotChecked'>;

const offersOfficial = ({ shop, attributes }: ScreenshotTerms) =>
  isFilled(shop.ThirdGamePlatform) &&
  attributes.some(({ AttributeType }) => AttributeType === GameAttributeType.OfficialScreenshots);

/** New goods get official pictures where there are any, unless the seller chooses otherwise. */
function ofNewGoods(terms: ScreenshotTerms, entered: Entered) {
  const isOffered = offersOfficial(terms);
  return {
    isOffered,
    isOfficial: entered.takesOfficialPictures ?? isOffered,
    hasCheck: readGameAttributes(terms.attributes).hasScreenshotCheck,
    isChecked: entered.isScreenshotChecked ?? false,
    isCheckLocked: false,
  };
}

/** Who takes the pictures, and whether customer service checks the account by taking screenshots of its own. */
export function screenshotsOf(terms: ScreenshotTerms, entered: Entered) {
  const { info, stored } = terms;
  const wereAccount = isAccountDeal(info.dealType) && isAccountDeal(stored?.DealType);
  const earlier = wereAccount ? stored?.TradeSeleteItems : undefined;
  if (!earlier) return ofNewGoods(terms, entered);

  // Goods with official pictures keep them.
  if (earlier.IsThirdScreenshot)
    return { isOffered: true, isOfficial: true, hasCheck: false, isChecked: false, isCheckLocked: false };

  const { IsShopTypeCheck: canBeChecked = false, IsShopCheck: wasChecked = false } = earlier;
  const isOffered = offersOfficial(terms);
  const isOfficial = entered.takesOfficialPictures ?? false;
  const isCheckLocked = isOffered && wasChecked;
  return {
    isOffered,
    isOfficial,
    // If official pictures are offered, the check shows only for goods that already have it and keep their own
    // pictures.
    hasCheck: canBeChecked && (!isOffered || (wasChecked && !isOfficial)),
    isChecked: isCheckLocked || (entered.isScreenshotChecked ?? wasChecked),
    isCheckLocked,
  };
}

export type Screenshots = ReturnType<typeof screenshotsOf>;

/**
 * Whether the screenshot check is on after a price change. Prices from `CheckedPrice` up switch it on, lower ones off.
 * If official pictures are offered, it stays as it was.
 */
export function isCheckedAt(
  price: string,
  { CheckedPrice = Number.POSITIVE_INFINITY }: PublishShop,
  { isOffered, hasCheck, isChecked }: Screenshots,
) {
  if (price === '') return false;
  return isOffered ? isChecked : hasCheck && Number(price) >= CheckedPrice;
}
