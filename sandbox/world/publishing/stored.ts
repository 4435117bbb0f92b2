/*
 * Translates between goods, the request that published them and the form that edits them.
 * toEditShop fills the form from goods and request, with passwords masked. inferRequest goes the
 * other way for goods without a recorded request, such as those of the seed, and answers each form
 * field with a plausible value. rowVersionOf links a loaded form to the state of the goods, so
 * that a later edit can be recognised as outdated.
 */
import { FieldType, FormObjectType, SpecialAttribute } from '#/core/api/form/codes';
import type { FormValue, GeneralFormField } from '#/core/api/form/generalForm';
import { GoodsDealType, GoodsSecurityCode as Security } from '#/core/api/goods/codes';
import {
  type EditShop,
  type GoodAccountInfo,
  type GoodsPublishRequest,
  PaymentWay,
  PublishSource,
} from '#/core/api/goods/publishing';
import type { SavedFormValue } from '#/core/api/goods/quickPublish';
import { OrderDealType } from '#/core/api/order/codes';
import { pictures } from '#/sandbox/art/pictures';
import { fieldOf, formOf } from '#/sandbox/world/forms/forms';
import type { Goods } from '#/sandbox/world/goods/record';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { isAccountType } from '#/sandbox/world/publishing/accountTerms';
import { inferAttributes, toStoredAttributes } from '#/sandbox/world/publishing/attributes';
import { accountFormFor } from '#/sandbox/world/publishing/filledForms';
import { accountInSeed, KNOWN_ACCOUNT, masked } from '#/sandbox/world/publishing/gameAccounts';
import { publishTermsOf } from '#/sandbox/world/publishing/terms';
import type { User } from '#/sandbox/world/users';

/**
 * Adds the field's type, which must be there before masked runs, as that recognises passwords by
 * FldType.
 */
const withType = ({ FldId = '', FldValue }: FormValue): SavedFormValue => ({
  FldId,
  FldType: fieldOf(FldId)?.FldType,
  Value: FldValue,
});

/** The version that an edit starts from. A sale changes it too. Otherwise the edit would put the sold pieces back. */
export const rowVersionOf = ({ version, stock }: Goods) => `${version}-${stock}`;

/** The goods as the form for editing them loads them. */
export function toEditShop(goods: Goods, request: GoodsPublishRequest): EditShop {
  const { TransactionOptionsInfo: options, GoodAccountInfo: account, LastId, GoodsType, DealType } = request;
  const { SafeGurardConfig, OverDay } = publishTermsOf(LastId, GoodsType, DealType);
  // The request holds the id of the chosen period, while the form wants its days. If no period has
  // that id, the form gets an empty text.
  const period = SafeGurardConfig?.GameSafeGuradConfig?.find(({ ID }) => ID === options.SafeConfigId);
  const { StartTime, EndTime } = options.ConvenientTradingTimeInfo;
  // Title, price and stock come from the goods, because sales change the stock after publication.
  // The seller's choices and form answers come from the request.
  return {
    GoodsNo: goods.number,
    RowVer: rowVersionOf(goods),
    IsAutoSend: goods.autoSend ?? false,
    DealType: String(DealType),
    GoodsInfo: {
      Title: goods.title,
      Price: goods.price,
      Count: goods.stock,
      SingleCount: goods.units?.count,
      Description: goods.description,
    },
    GoodsPic: goods.sellerPictures,
    GoodsAttributeList: toStoredAttributes(request),
    AccountFormValue: request.GeneraltFormInfo.FormInfo.map(withType).map(masked),
    TransferFormValue: account?.TransferFormInfo?.map(withType) ?? [],
    ContectFormValue: request.ContactFormInfo.map(withType),
    ServiceList: (account?.ServiceList ?? []).map(({ ServiceId, ServiceForm }) => ({
      ServiceId,
      ServiceForm: ServiceForm.map(withType),
    })),
    TradeSeleteItems: {
      InsureConfigId: request.InsuranceInfo.InsuranceConfigId ?? '',
      IsCash: options.OpenDepositCompensation,
      IsDesign: Boolean(options.BuyPwd),
      BuyPwd: options.BuyPwd,
      IsPriceDown: options.PriceReductionAllowed,
      PaymentWay: options.OutMoneyType,
      CardId: options.CardId ?? '',
      DealTimeMode: [StartTime, EndTime],
      Insurance: period ? String(period.PassDay) : '',
      ValidDay: options.ValidityDay ?? OverDay,
      IsTransfer: Boolean(account?.TransferFormInfo),
      IsShopTypeCheck: isAccountType(GoodsType),
      IsShopCheck: account?.IsScreenshotAuthentication ?? false,
      IsThirdScreenshot: account?.IsThirdScreenshot ?? false,
    },
  };
}

/**
 * Sample answers by field type. answerTo gives a fixed name for types that are missing here.
 */
const ANSWERS: Partial<Record<FieldType, string>> = {
  [FieldType.Secret]: 'Xh#2025qiu',
  [FieldType.Picture]: pictures.screenshot('seller account', 1),
  [FieldType.WholeNumber]: '85',
  [FieldType.QQNumber]: '528817460',
  [FieldType.VisibleAscii]: KNOWN_ACCOUNT,
};

function answerTo({ FldType, MFldDesc, SpecialAttribute: part }: GeneralFormField, goods: Goods) {
  // Comes before the lookup by type, because the account depends on the goods. It uses the same
  // source as accountIn in publications.ts, so the form and the search for listed accounts agree.
  if (part === SpecialAttribute.GameAccount) return accountInSeed(goods);
  // A choice is answered with its first option: a|b|c gives a.
  return FldType === FieldType.Choice ? (MFldDesc?.split('|')[0] ?? '') : (ANSWERS[FldType] ?? '一剑霜寒');
}

/**
 * Goods of a type that is not listed here count as ServiceDelivery in inferRequest.
 */
const DEAL_TYPES: Partial<Record<GoodsDealType, OrderDealType>> = {
  [GoodsDealType.SellerDelivery]: OrderDealType.SellerDelivery,
  [GoodsDealType.Account]: OrderDealType.Account,
  [GoodsDealType.FirstCharge]: OrderDealType.FirstCharge,
  [GoodsDealType.Renewal]: OrderDealType.Renewal,
  [GoodsDealType.TopUp]: OrderDealType.TopUp,
};

/** Goods of the seed that were published with something out of the ordinary. */
const PECULIAR: Record<string, { lostCard?: string; phone?: string }> = {
  [GOODS.sellerCoins]: { lostCard: '6999' },
  [GOODS.sellerEquipment]: { phone: '0571-88880000' },
};

/**
 * Either of the two flags satisfies the picture check in faults.ts, so such goods can be edited
 * even without pictures by the seller.
 */
const inferAccountInfo = (goods: Goods): GoodAccountInfo => ({
  Description: goods.description,
  PictureInfoList: goods.sellerPictures.map((Url) => ({ Url })),
  IsThirdScreenshot: goods.awaitsOfficialPictures ?? false,
  IsScreenshotAuthentication: goods.guarantees.includes(Security.CertifiedScreenshots),
});

/** The request with which seeded goods must have been published. */
export function inferRequest(goods: Goods, owner: User): GoodsPublishRequest {
  const dealType = DEAL_TYPES[goods.dealType] ?? OrderDealType.ServiceDelivery;
  // Put together first, because accountFormFor needs it to choose the form whose fields are
  // answered below.
  const kind = { LastId: goods.lastId, GoodsType: goods.goodsTypeId, DealType: dealType };
  // Goods without an entry get the owner's phone and no card. A lostCard switches the payout to a
  // bank card, and an edit that keeps it is refused unless the seller has a card with that id.
  const { lostCard, phone = owner.phone } = PECULIAR[goods.number] ?? {};
  // The price becomes text with two decimals, so 120 turns into 120.00. No ValidityDay is set,
  // which makes readers fall back on OverDay. For goods that await official pictures,
  // ThirdAuthorizeId gets a placeholder, because faultIn demands some permission for them. Goods
  // that are no accounts get no GoodAccountInfo at all, as spreading false adds nothing.
  return {
    ...kind,
    Count: goods.stock,
    Title: goods.title,
    Price: goods.price.toFixed(2),
    Source: PublishSource.Phone,
    ShopAttributeInfoList: inferAttributes(goods),
    GeneraltFormInfo: {
      FormInfo: accountFormFor(kind).map((field) => ({
        FldId: field.FldGuid,
        FldValue: answerTo(field, goods),
      })),
      IsSave: false,
    },
    ContactFormInfo: formOf(FormObjectType.Contact).map(({ FldGuid, FldType }) => ({
      FldType,
      FldId: FldGuid,
      FldValue: phone,
    })),
    QuickGuid: '',
    TransactionOptionsInfo: {
      OpenDepositCompensation: goods.guarantees.includes(Security.Deposit),
      BuyPwd: goods.buyPassword ?? '',
      PriceReductionAllowed: goods.acceptsBids ?? false,
      OutMoneyType: lostCard ? PaymentWay.BankCard : PaymentWay.Platform,
      CardId: lostCard,
      SafeConfigId: '',
      ConvenientTradingTimeInfo: { StartTime: '0', EndTime: '24' },
    },
    InsuranceInfo: {},
    ...(dealType === OrderDealType.Account && { GoodAccountInfo: inferAccountInfo(goods) }),
    ThirdAuthorizeId: goods.awaitsOfficialPictures ? 'seeded' : undefined,
    ReturnUrl: '',
    IsAutoSend: goods.autoSend ?? false,
  };
}
