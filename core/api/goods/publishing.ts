import type { FormValue } from '#/core/api/form/generalForm';
import type { SavedFormValue } from '#/core/api/goods/quickPublish';
import type { PayParameters } from '#/core/api/newpay/payOrder';
import { get, postJson, service } from '#/core/api/service';

export interface AttributeOption {
  ValueId: number | string;
  ValueName: string;
}

/** An attribute that a seller fills in for the goods. */
export interface AttrFormField {
  TypeId: number | string;
  TypeName?: string;
  /** 0 and 3 are single choices, 1 a number, 2 a text, 4 a multiple choice. */
  FormType: number;
  /** The unit of a number, or the greatest length of a text. */
  Unit?: string | null;
  /** The explanation behind the tips icon. */
  MDescribeInfo?: string | null;
  AttributeValueList?: AttributeOption[] | null;
}

/** How long a sale's money can be held back, which buyers like. */
export interface SafeGuardOption {
  ID: number | string;
  /** In hours. */
  PassDay: number | string;
}

/** Whether goods need a deposit. With any other value, the seller decides. */
export enum DepositRule {
  Forced = 1,
  NotOffered = 3,
}

/** Where the money of a sale goes, in the goods service's codes. */
export enum PaymentWay {
  BankCard = 0,
  Platform = 1,
}

/** What a seller may state and choose for one route, goods type and deal type. */
export interface PublishShop {
  IsOnline?: boolean;
  GoodsAttributesList?: AttrFormField[] | null;
  /** The default. */
  PaymentWay?: PaymentWay;
  /** `CashMoney` is the deposit for each piece. */
  CashModel?: { IsForceCash?: DepositRule | number; CashMoney?: number } | null;
  SafeGurardConfig?: { IsForce?: boolean; GameSafeGuradConfig?: SafeGuardOption[] | null } | null;
  /** The whole hours between which the goods are on sale by default. */
  LastDealTime?: (number | string)[] | null;
  /** 0 for no bound. */
  MaxShopPrice?: number;
  MinShopPrice?: number;
  /** The most pieces that one goods item may offer. */
  MaxPublishCount?: number;
  /** How many days the goods stay valid. */
  OverDay?: number;
  /** Where the platform logs in to take official screenshots of an account; empty where it takes none. */
  ThirdGamePlatform?: string | null;
  ThirdGameId?: string | number | null;
  /** Accounts from this price on are offered with a screenshot check. */
  CheckedPrice?: number;
  /** What that check costs. */
  ScreenShotSxf?: number;
  /** The platform delivers the goods by itself. */
  IsAutoSend?: boolean;
}

/** The `ThirdGamePlatform` of games where the seller scans a WeChat code, so that the platform needs no login. */
export const WECHAT_PLATFORM = 'wx';

export interface StoredAttribute {
  AttributeTypeId: number | string;
  /** The ids of the chosen options, joined by ",". */
  AttributeId?: string | number | null;
  AttributeValue?: string | null;
}

/** Published goods as their seller edits them. */
export interface EditShop {
  GoodsNo?: string;
  /** The version that an edit starts from. The service refuses an outdated one. */
  RowVer?: string | number;
  IsAutoSend?: boolean;
  DealType?: number | string;
  GoodsInfo?: {
    Title?: string;
    Description?: string | null;
    Price?: number | string;
    /** In pieces. */
    Count?: number;
    /** How many coins a piece holds. */
    SingleCount?: number | string;
  } | null;
  GoodsPic?: string[] | null;
  GoodsAttributeList?: StoredAttribute[] | null;
  AccountFormValue?: SavedFormValue[] | null;
  ContectFormValue?: SavedFormValue[] | null;
  /** What the seller has filled in for transferring the account to a new owner. */
  TransferFormValue?: SavedFormValue[] | null;
  ServiceList?: { ServiceId: string; ServiceForm?: SavedFormValue[] | null }[] | null;
  TradeSeleteItems?: {
    /** Whether a screenshot check is possible, and whether the seller has chosen it. */
    IsShopTypeCheck?: boolean;
    IsShopCheck?: boolean;
    /** The seller has chosen official screenshots. */
    IsThirdScreenshot?: boolean;
    IsTransfer?: boolean;
    /** In days. */
    ValidDay?: number | string | null;
    InsureConfigId?: string | null;
    IsCash?: boolean;
    IsDesign?: boolean;
    BuyPwd?: string | null;
    IsPriceDown?: boolean;
    PaymentWay?: PaymentWay | null;
    CardId?: string | null;
    DealTimeMode?: (number | string)[] | null;
    /** The `PassDay` of the chosen safe-guard; empty without one. */
    Insurance?: string | number | null;
  } | null;
}

interface GoodsAppearance {
  Description?: string;
  PictureInfoList: { Url: string }[];
  /** The platform takes the screenshots, in place of the seller's pictures. */
  IsThirdScreenshot?: boolean;
}

/** An account, and the services that its seller offers with it. */
export interface GoodAccountInfo extends GoodsAppearance {
  IsScreenshotAuthentication?: boolean;
  /** Missing unless the account's owner can be changed. */
  TransferFormInfo?: FormValue[];
  ServiceList?: { ServiceId: string; IsOpen: boolean; ServiceForm: FormValue[] }[];
  /** Proves that the account is the seller's, if other goods offer the same one. */
  JYZMNew?: { IsCanProvide: string; UnableReason: string; Url: string[] };
}

export interface GoodsPublishRequest {
  LastId: string;
  GoodsType: string;
  DealType: number;
  Count: number | string;
  Title: string;
  Price: string;
  Source: PublishSource;
  ShopAttributeInfoList: { ShopAttributeTypeId: string; ShopAttributeTypeValue: string }[];
  GoodGameCurrencyInfo?: { SingleCount: string; SinglePrice: string };
  GoodEquipInfo?: GoodsAppearance;
  GoodAccountInfo?: GoodAccountInfo;
  /** The id of the authorisation to take official screenshots. */
  ThirdAuthorizeId?: string;
  /** With `IsSave` the account becomes a preset. */
  GeneraltFormInfo: { FormInfo: FormValue[]; IsSave?: boolean };
  ContactFormInfo: (FormValue & { FldType?: number })[];
  /** The preset that the account was filled in from. */
  QuickGuid?: string;
  TransactionOptionsInfo: {
    OpenDepositCompensation: boolean;
    BuyPwd: string | null;
    PriceReductionAllowed: boolean;
    OutMoneyType: PaymentWay;
    CardId?: string;
    /** The `ID` of the safe-guard option. */
    SafeConfigId: string | number;
    ValidityDay?: number;
    ConvenientTradingTimeInfo: { StartTime: string; EndTime: string };
  };
  InsuranceInfo: { InsuranceConfigId?: string };
  /** Where the app goes after a deposit has been paid. The service fills in "{goodsId}". */
  ReturnUrl: string;
  IsAutoSend?: boolean;
  /** The chat with the user for whom the goods are published. */
  GroupId?: string;
  /** The number and the version of the goods that are edited. */
  ShopNo?: string;
  RowVer?: string | number;
}

export enum PublishSource {
  Web = 1,
  Phone = 3,
}

export interface PublishResult {
  /** The goods are listed once the deposit in `PayData` is paid. */
  IsPayCash?: boolean;
  PayData?: PayParameters | null;
  GoodsNo?: string[] | null;
}

/** Publishing is frozen. The message is a JSON text with `Remark` and `ExpirationTime`. */
export const PUBLISHING_FROZEN = 6004;
/** The seller must take part in an activity first. The message says why, and then the activity's page opens. */
export const ACTIVITY_REQUIRED = 10010;

interface PublishShopQuery {
  GameType: string;
  GoodsType: string;
  DealType: number;
  /** Whether the seller delivers directly. */
  IsDbdmj: boolean;
}

export const publishingApi = service('goods', {
  publishShop: get<PublishShopQuery, PublishShop>('/Api/Goods/UserCenter/PublishShop'),
  editShop: get<{ GoodsNo: string }, EditShop>('/Api/Goods/UserCenter/EditShop'),
  add: postJson<GoodsPublishRequest, PublishResult | null>('/Api/GoodsMaintain/UserCenter/Add'),
  edit: postJson<GoodsPublishRequest, PublishResult | null>('/Api/GoodsMaintain/UserCenter/Edit'),
  /** True when the text holds a sensitive word. */
  hasSensitiveWords: get<{ str: string }, boolean | null>('/Api/GoodsMinGanCi/VerifySensitiveWords'),
});
