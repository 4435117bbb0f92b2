import { DepositRule, type EditShop, PaymentWay, type PublishShop } from '#/core/api/goods/publishing';
import type { AttrFieldValue } from '#/core/forms/values';
import { saveNumber } from '#/core/money/format';
import { startAttributes } from '#/core/publish/attributes';
import type { Pieces } from '#/core/publish/pieces';
import { startSafeGuard } from '#/core/publish/safeGuard';
import { ALL_DAY, defaultTradeHours, type TradeHours, tradeHoursOf } from '#/core/publish/tradeHours';
import type { UploadedPicture } from '#/core/uploads/pictures';
import { isFilled } from '#/core/validation/emptiness';

/** Where the money of a sale goes, by the position of its option. */
export enum FundArrival {
  Platform = 0,
  BankCard = 1,
}

/** What a seller has entered into a publish form, except for the account and the contact phone. */
export interface PublishDraft {
  /** One for each of the goods' attributes, in their order. */
  attrValues: readonly AttrFieldValue[];
  /** How many coins a piece holds. */
  quantity: string;
  /** As typed. Coins are titled by `titleOf`. */
  goodsTitle: string;
  /** Where the goods are described at length. */
  description?: string;
  /** With two decimals, or "". */
  price: string;
  /** The price when editing it last ended, for a form in which it is typed in place. */
  endedPrice?: string;
  count: Pieces;
  uploadedImgs: readonly UploadedPicture[];
  /** Whether the platform takes the pictures of an account, once the seller has chosen. */
  takesOfficialPictures?: boolean;
  /** The id of the seller's permission for official pictures. */
  thirdAuthorizeId?: string;
  /** Whether customer service checks an account by screenshots, once that has been changed. */
  isScreenshotChecked?: boolean;
  /** Keeps the account as a preset. */
  isSave: boolean;
  /** As chosen. `fundsOf` returns what the row shows. */
  fundArrivalIndex: FundArrival;
  cardId?: string;
  safeGuardOn: boolean;
  safeGuardIndex?: number;
  selectedInsuranceId: string | null;
  insuranceFee?: string;
  isOpenDeposit: boolean;
  assignBuyer: boolean;
  buyPassword: string | null;
  allowPriceReduction: boolean;
  tradeHours: TradeHours;
  /** How long the goods are listed. */
  validityDays?: number;
  /** Missing until it is known. */
  serviceFee?: number;
  agreed: boolean;
}

/** The kind of goods that a publish form is for. The forms differ only in a few points. */
export type PublishKind = 'coins' | 'equipments' | 'accounts';

/** The goods that the one-page forms publish. Accounts have a wizard of their own. */
export type PublishedKind = Exclude<PublishKind, 'accounts'>;

export const EMPTY_DRAFT: PublishDraft = {
  attrValues: [],
  quantity: '',
  goodsTitle: '',
  price: '',
  count: 1,
  uploadedImgs: [],
  isSave: false,
  fundArrivalIndex: FundArrival.Platform,
  safeGuardOn: false,
  selectedInsuranceId: null,
  isOpenDeposit: false,
  assignBuyer: false,
  buyPassword: '',
  allowPriceReduction: true,
  tradeHours: ALL_DAY,
  agreed: false,
};

export const isDepositForced = ({ CashModel }: PublishShop) => CashModel?.IsForceCash === DepositRule.Forced;

export const isDepositOffered = ({ CashModel }: PublishShop) =>
  CashModel?.IsForceCash !== DepositRule.NotOffered;

const arrivalOf = (way: PaymentWay | null | undefined) =>
  way === PaymentWay.BankCard ? FundArrival.BankCard : FundArrival.Platform;

/** What the form for new goods starts with. */
export const newDraft = (shop: PublishShop, kind: PublishKind): PublishDraft => ({
  ...EMPTY_DRAFT,
  attrValues: startAttributes(shop.GoodsAttributesList),
  // Coins without a buy password carry null.
  buyPassword: kind === 'coins' ? null : '',
  fundArrivalIndex: shop.PaymentWay === PaymentWay.Platform ? FundArrival.Platform : FundArrival.BankCard,
  ...startSafeGuard(shop),
  isOpenDeposit: isDepositForced(shop),
  validityDays: shop.OverDay,
  tradeHours: shop.LastDealTime ? defaultTradeHours(shop.LastDealTime) : ALL_DAY,
});

/** What the form starts with for goods that are edited. What the configuration forces stays on. */
export function editedDraft(shop: PublishShop, stored: EditShop): PublishDraft {
  const { GoodsInfo: info, TradeSeleteItems: chosen } = stored;
  const [start, end] = chosen?.DealTimeMode ?? [];
  return {
    ...EMPTY_DRAFT,
    attrValues: startAttributes(shop.GoodsAttributesList, stored.GoodsAttributeList),
    quantity: String(info?.SingleCount ?? ''),
    goodsTitle: info?.Title ?? '',
    price: isFilled(info?.Price) ? saveNumber(info.Price, 2) : '',
    count: info?.Count ?? 1,
    uploadedImgs: (stored.GoodsPic ?? []).map((url) => ({ fileId: '', url })),
    fundArrivalIndex: arrivalOf(chosen?.PaymentWay),
    cardId: chosen?.CardId || undefined,
    ...startSafeGuard(shop, chosen?.Insurance),
    selectedInsuranceId: chosen?.InsureConfigId || null,
    // Switch off a deposit that is no longer offered. Its row is gone, so the seller could not switch it off. Goods
    // that are delivered automatically have no such row either, but keep their stored choice.
    isOpenDeposit:
      isDepositOffered(shop) && (Boolean(chosen?.IsCash) || (isDepositForced(shop) && !stored.IsAutoSend)),
    assignBuyer: Boolean(chosen?.IsDesign),
    buyPassword: chosen?.BuyPwd ?? null,
    allowPriceReduction: chosen?.IsPriceDown ?? true,
    // An edit starts the listing period again.
    validityDays: shop.OverDay,
    tradeHours: start === undefined || end === undefined ? ALL_DAY : tradeHoursOf(String(start), String(end)),
  };
}
