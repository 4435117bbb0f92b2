// What the detail shows, derived from the services' answers.
import { GameClass } from '#/core/api/game/games';
import { GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import { GoodsDealType, GoodsSecurityCode as Security } from '#/core/api/goods/codes';
import type { ShopDetail } from '#/core/api/goods/shopDetail';
import { backSecurity } from '#/core/goods/backSecurity';
import { WATERMARK } from '#/core/goods/pictures';
import {
  ALL_SERVERS,
  goodsTypesOf,
  hasGuarantee,
  hasMerchantCover,
  propertyOf,
} from '#/core/goods/shopSummary';
import type { FlatGameInfo } from '#/core/queries/gameInfo';
import { handleImageUrl } from '#/core/text/addresses';

export interface Guarantee {
  code: Security;
  name: string;
  describe: string;
}

/** The strongest promise first. Other codes are not shown. */
const GUARANTEE_ORDER = [
  Security.PermanentCoverIncluded,
  Security.PermanentCoverOffered,
  Security.Deposit,
  Security.RetrievalCover,
  Security.DelayedPayout,
  Security.CertifiedScreenshots,
  Security.Transferable,
  Security.SellerInsured,
  Security.Insurable,
  Security.MerchantCover,
  Security.CertifiedMerchant,
];

/** Leaves out guarantees without a name, such as a merchant's cover on the goods of other sellers. */
export function guaranteesOf(detail: ShopDetail): Guarantee[] {
  const text = (code: Security, field: 'name' | 'describe') =>
    backSecurity(code, field, detail.SecurityDays, detail.IsMerchant);

  return GUARANTEE_ORDER.filter((code) => hasGuarantee(detail, code))
    .map((code) => ({ code, name: text(code, 'name'), describe: text(code, 'describe') }))
    .filter(({ name }) => name !== '');
}

export const hasCompensationBanner = (detail: ShopDetail) =>
  hasGuarantee(detail, Security.PermanentCoverIncluded) || hasMerchantCover(detail);

const FIXED_PRICE_PROPERTIES: unknown[] = [
  GoodsTypeProperty.AddedService,
  GoodsTypeProperty.MobileTopUp,
  GoodsTypeProperty.FirstCharge,
];

export const allowsPriceCut = (detail: ShopDetail) =>
  Boolean(detail.IsPriceCut) && !detail.IsAssign && !FIXED_PRICE_PROPERTIES.includes(propertyOf(detail));

export const showGoodsPrice = (
  { PromotionPrice, OriginalPrice }: ShopDetail,
  gameType: string | undefined,
) => (gameType === GameClass.Mobile ? PromotionPrice : OriginalPrice);

export const showsDiscount = ({ DealType, Discount }: ShopDetail) =>
  (DealType === GoodsDealType.FirstCharge || DealType === GoodsDealType.TopUp) && Number(Discount) > 0;

export const serverTextOf = (game: FlatGameInfo | undefined) =>
  Number(game?.IsAll) === 1 ? ALL_SERVERS : (game?.gameArea ?? '');

const childTypeOf = (detail: ShopDetail) => goodsTypesOf(detail)[1]?.Name;

export const attributeLineOf = (detail: ShopDetail) =>
  [childTypeOf(detail), ...Object.values(detail.ShopAttributesList ?? {})].filter((text): text is string =>
    Boolean(text),
  );

/** The URLs of goods pictures, with the watermark. */
export const screenshotsAt = (paths: string[] | undefined) =>
  (paths ?? []).filter(Boolean).map((path) => `${handleImageUrl(path)}${WATERMARK}`);

export const hasScreenshots = ({ SellerPrintscreenList, KefuPrintscreenList }: ShopDetail) =>
  screenshotsAt(SellerPrintscreenList).length + screenshotsAt(KefuPrintscreenList).length > 0;

const TABS = ['商品截图', '商品信息', '验证报告', '交易流程'] as const;

export type GoodsDetailTab = (typeof TABS)[number];

/** A report that has only pictures is shown, but gets no tab. */
export function backCurrentTabs(detail: ShopDetail): GoodsDetailTab[] {
  const hasChecks = Boolean(detail.VerificationReport?.ColumnList?.length);
  return TABS.filter((tab) => tab !== '商品截图' || hasScreenshots(detail)).filter(
    (tab) => tab !== '验证报告' || hasChecks,
  );
}
