/*
 * Turns a filled-in publish form into the request that publishes or edits goods.
 * `toPublishRequest` collects the title, the goods, the terms and the stated fields from helpers
 * that only read the `Publication` they get. Whether `stored` is set decides between an edit and
 * new goods: it affects the title, the account for the money and the ids that are sent along.
 * `tradeOptions` and `statedGoods` take just a part of the publication, so they also work without
 * a complete one.
 */
import type { FormValue } from '#/core/api/form/generalForm';
import {
  type EditShop,
  type GoodsPublishRequest,
  PaymentWay,
  type PublishShop,
  PublishSource,
} from '#/core/api/goods/publishing';
import type { WithdrawCard } from '#/core/api/newpay/withdrawCards';
import { AppScheme } from '#/core/constants/build';
import { accDiv } from '#/core/money/arithmetic';
import { mathRound, saveNumber } from '#/core/money/format';
import type { PublishRouteParams } from '#/core/navigation/params/publish';
import { device } from '#/core/platform/device';
import { coinTitle } from '#/core/publish/amounts';
import { submittedAttribute } from '#/core/publish/attributes';
import { takesBuyerOptions } from '#/core/publish/checks';
import { FundArrival, type PublishDraft, type PublishedKind } from '#/core/publish/draft';
import { fundsOf } from '#/core/publish/funds';
import { goodsTypeOf } from '#/core/publish/goodsTypeOf';
import { settledPieces } from '#/core/publish/pieces';
import { safeGuardOptions } from '#/core/publish/safeGuard';

/**
 * `{goodsId}` has no dollar sign, so it is not filled in here but sent literally as part of
 * `ReturnUrl`.
 */
export const PAID_DEPOSIT_URL = `${AppScheme}://GoodsDetail?ShopNumber={goodsId}`;

type Terms = Pick<Publication, 'draft' | 'shop' | 'stored' | 'cards'>;

/**
 * The `kind` decides which goods block is sent, and `stored` is set only for an edit.
 * `draft.attrValues` must have the same order as the attributes of `shop`, because they are paired
 * by row.
 */
export interface Publication {
  kind: PublishedKind;
  params: PublishRouteParams;
  shop: PublishShop;
  /** The goods that are edited. */
  stored?: EditShop;
  draft: PublishDraft;
  unitName: string;
  cards: readonly WithdrawCard[];
  offersInsurance: boolean;
  accountValues: FormValue[];
  contactValues: GoodsPublishRequest['ContactFormInfo'];
  /** The id of the preset that the account was filled in from. */
  quickGuid: string;
}

/** Coins are titled by their quantity and price. An edit that changes neither keeps the stored title. */
function titleOf({ kind, draft, stored, unitName }: Publication) {
  if (kind === 'equipments') return draft.goodsTitle;
  const { quantity, price } = draft;
  const { SingleCount, Price } = stored?.GoodsInfo ?? {};
  // The draft holds texts and the store numbers, so the stored ones are formatted first: 10
  // becomes "10.00". For new goods `SingleCount` is undefined, which matches no quantity, so the
  // title is built.
  const isUntouched = quantity === String(SingleCount) && price === saveNumber(Price, 2);
  return isUntouched ? draft.goodsTitle : coinTitle(quantity, unitName, price);
}

function goodsInfo({ kind, draft: { quantity, price, uploadedImgs } }: Publication) {
  if (kind === 'equipments')
    return { GoodEquipInfo: { PictureInfoList: uploadedImgs.map(({ url }) => ({ Url: url })) } };
  // The price is for a whole piece, so it is divided by the coins in it: 10.00 for 3 gives 3.3333.
  const SinglePrice = mathRound(accDiv(price, quantity), 4);
  return { GoodGameCurrencyInfo: { SingleCount: quantity, SinglePrice } };
}

/** The terms of the sale, as they have been chosen. */
export function tradeOptions({ draft, shop, stored, cards }: Terms) {
  // An edit keeps its way of payment even if there are no cards. If its card is gone, `card` is
  // undefined and the id in the draft is sent, so the stored choice isn't lost.
  const { arrival, card } = fundsOf(draft, cards, Boolean(stored));
  // Without a chosen period the index is -1, which finds nothing, and an empty `SafeConfigId` is
  // sent.
  const safeGuard = safeGuardOptions(shop)[draft.safeGuardIndex ?? -1];
  return {
    OpenDepositCompensation: draft.isOpenDeposit,
    BuyPwd: draft.buyPassword,
    PriceReductionAllowed: draft.allowPriceReduction,
    ...(arrival === FundArrival.BankCard
      ? { OutMoneyType: PaymentWay.BankCard, CardId: card?.Id ?? draft.cardId }
      : { OutMoneyType: PaymentWay.Platform }),
    SafeConfigId: safeGuard?.ID ?? '',
    ValidityDay: draft.validityDays,
    ConvenientTradingTimeInfo: { StartTime: draft.tradeHours.start, EndTime: draft.tradeHours.end },
  };
}

/** The fields that are the same for every kind of goods. */
export const statedGoods = ({ shop, draft }: Pick<Publication, 'shop' | 'draft'>) => ({
  Price: draft.price,
  Source: device.os === 'web' ? PublishSource.Web : PublishSource.Phone,
  ShopAttributeInfoList: (shop.GoodsAttributesList ?? []).map((field, row) =>
    submittedAttribute(field, draft.attrValues[row]),
  ),
});

export function toPublishRequest(publication: Publication): GoodsPublishRequest {
  // An edit must return the `RowVer` it was loaded with, next to the number of the goods.
  const { params, stored, draft } = publication;
  const { selectedInsuranceId } = draft;
  // Goods that are delivered automatically keep their number, even when they have run out.
  const piecesInStore = stored?.IsAutoSend ? stored.GoodsInfo?.Count : undefined;
  // `??` lets a stored count of 0 through, where `||` would replace it with the draft's count.
  // `PriceReductionAllowed` has to follow the spread of `tradeOptions`, since it overrides that
  // value with false for deal types without buyer options. `ShopNo` and `RowVer` are left out
  // entirely for new goods.
  return {
    LastId: params.lastId,
    GoodsType: goodsTypeOf(params),
    DealType: params.dealType,
    Count: piecesInStore ?? settledPieces(draft.count),
    Title: titleOf(publication),
    ...statedGoods(publication),
    ...goodsInfo(publication),
    GeneraltFormInfo: { FormInfo: publication.accountValues, IsSave: draft.isSave },
    ContactFormInfo: publication.contactValues,
    QuickGuid: publication.quickGuid,
    TransactionOptionsInfo: {
      ...tradeOptions(publication),
      PriceReductionAllowed: takesBuyerOptions(params.dealType) && draft.allowPriceReduction,
    },
    InsuranceInfo:
      publication.offersInsurance && selectedInsuranceId ? { InsuranceConfigId: selectedInsuranceId } : {},
    ReturnUrl: PAID_DEPOSIT_URL,
    IsAutoSend: stored?.IsAutoSend ?? false,
    ...(stored && { ShopNo: stored.GoodsNo, RowVer: stored.RowVer }),
  };
}
