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
  /** Of the goods type; none unless an account is sold as one. */
  attributes: readonly GameAttribute[];
  /** The goods that are edited. */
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

/** Who takes the pictures of the goods, and whether customer service checks the account by its own. */
export function screenshotsOf(terms: ScreenshotTerms, entered: Entered) {
  const { info, stored } = terms;
  const wereAccount = isAccountDeal(info.dealType) && isAccountDeal(stored?.DealType);
  const earlier = wereAccount ? stored?.TradeSeleteItems : undefined;
  if (!earlier) return ofNewGoods(terms, entered);

  // Official pictures stay with the goods.
  if (earlier.IsThirdScreenshot)
    return { isOffered: true, isOfficial: true, hasCheck: false, isChecked: false, isCheckLocked: false };

  const { IsShopTypeCheck: canBeChecked = false, IsShopCheck: wasChecked = false } = earlier;
  const isOffered = offersOfficial(terms);
  const isOfficial = entered.takesOfficialPictures ?? false;
  const isCheckLocked = isOffered && wasChecked;
  return {
    isOffered,
    isOfficial,
    // Beside official pictures only a check that has been made is worth showing.
    hasCheck: canBeChecked && (!isOffered || (wasChecked && !isOfficial)),
    isChecked: isCheckLocked || (entered.isScreenshotChecked ?? wasChecked),
    isCheckLocked,
  };
}

export type Screenshots = ReturnType<typeof screenshotsOf>;

/** Whether the account is checked, once it has a new price. Accounts of some worth are, unless official pictures do. */
export function checkedAt(
  price: string,
  { CheckedPrice = Number.POSITIVE_INFINITY }: PublishShop,
  { isOffered, hasCheck, isChecked }: Screenshots,
) {
  if (price === '') return false;
  return isOffered ? isChecked : hasCheck && Number(price) >= CheckedPrice;
}
