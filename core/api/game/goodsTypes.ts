import type { PropertyType } from '#/core/api/game/games';
import type { LevelType } from '#/core/api/game/routes';
import { get, postJson, service } from '#/core/api/service';

/** What kind of thing a goods type is. The services spell "account" in two ways. */
export enum GoodsTypeProperty {
  Coins = '游戏币',
  Account = '账号',
  AccountVariant = '帐号',
  Equipment = '装备',
  MobileTopUp = '手游充值',
  FirstCharge = '首充类型',
  AgentTopUp = '代充类型',
  Renewal = '续充类型',
  Coupons = '直冲点券',
  AppleIdTopUp = 'AppleID充值',
  AddedService = '增值服务',
}

export const isAccountProperty = (property: string | undefined) =>
  property === GoodsTypeProperty.Account || property === GoodsTypeProperty.AccountVariant;

export interface GameGoodsType {
  Id: string;
  Name: string;
  NameSpell?: string;
  /** The game's id. On a child type, the id of its goods type. */
  ParentId?: string;
  /** A `GoodsTypeProperty` word, or another that the app treats in no special way. */
  Property?: string;
  /** The type's id in links. */
  Identtify?: string;
  CurrentLevelType?: LevelType;
  /** 1 when it has child types. */
  IsSubType?: number;
  /** 1 when its goods are valid on every server. */
  IsAll?: number;
  IsClose?: boolean;
}

export interface GoodsTypeList {
  GameGoodsType?: GameGoodsType[];
  /** The level of these rows, and its name. */
  LevelType?: LevelType;
  RouteName?: string;
}

/** What the attributes of a goods type tell about its accounts. */
export enum GameAttributeType {
  /** The platform can check the accounts by screenshots. */
  ScreenshotCheck = 8,
  /** The ways to hand an account over. "过户" is the transfer of ownership. */
  Transfer = 37,
  /** The platform can take its own pictures. The service returns this even if it isn't asked for. */
  OfficialScreenshots = 95,
}

export interface GameAttribute {
  AttributeType: GameAttributeType | number;
  AttributeValue?: string;
}

type ListParams =
  | { ParentId: string; isShowLinkType?: boolean; propertyType?: PropertyType }
  | { ParentId: string; IsShowLinkType: boolean }
  | { parentId: string };

type UnitParams = { GameId: string; GameGoodsTypeId: string } | { gameId: string; gameGoodsTypeId: string };

export const goodsTypesApi = service('game', {
  /** The goods types of a game or a server, or the child types of a goods type. Returns null if there are none. */
  list: get<ListParams, GoodsTypeList | null>('/Api/GameGoodsType/List'),
  sellList: get<{ parentId: string }, GoodsTypeList>('/Api/GameGoodsType/GetSellGameShopTypeList'),
  isOpenDeliveryTime: get<{ shopGoodsTypeId: string }, boolean>('/Api/GameGoodsType/IsOpenDeliveryTime'),
  units: get<UnitParams, { UnitName: string }[]>('/Api/GameUnit/List'),
  /** Answers in the order of the questions, which callers rely on. */
  attributes: postJson<{ gameTypeId: string; type: number }[], GameAttribute[]>('/Api/GameAttribute/List'),
});
