import { PropertyType } from '#/core/api/game/games';
import { GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import { LevelType } from '#/core/api/game/routes';
import { MerchantType } from '#/core/api/merchant/merchantInfo';
import { openedCategoriesApi } from '#/core/api/merchant/openedCategories';
import { getGameGoodsType, getGameOther } from '#/core/catalogue/queries';
import { call } from '#/core/request/call';
import type { Outcome } from '#/core/request/outcome';
import type { CatalogueOption } from './selection';

/** Returns a request's data, or ends the load if the request has failed or a newer load has begun. */
export type Answer = <Data>(request: Promise<Outcome<Data>>) => Promise<Data | undefined>;

/** Where the options of one level come from. */
export type OptionSource = (answer: Answer, parentId: string, level: LevelType) => Promise<CatalogueOption[]>;

/** Ends a load after which nothing is left to choose: the picker closes and shows the message. */
export class DeadEnd extends Error {
  constructor(
    message: string,
    /** The sheet closes by itself, without waiting for the parent to hide it. */
    readonly hidesPicker = false,
  ) {
    super(message);
  }
}

const noRouteNodes = () => new DeadEnd('请选择区服信息');
const noGoodsTypes = () => new DeadEnd('请选择商品类型');
const nothingOpened = () => new DeadEnd('请具体选择游戏区服和商品类型！', true);

function atLeastOne<Row>(rows: Row[] | undefined, deadEnd: () => DeadEnd) {
  if (!rows?.length) throw deadEnd();
  return rows;
}

/** The options that `ids` names, in the order of `ids`. A number and its text are the same id. */
export const inOrderOf = <Option extends CatalogueOption>(
  ids: readonly (string | number)[],
  options: Option[],
) => ids.flatMap((id) => options.filter((option) => String(option.Id) === String(id)));

export const allRouteNodes: OptionSource = async (answer, parentId) =>
  atLeastOne((await answer(getGameOther(parentId)))?.GameOther, noRouteNodes);

export const allGoodsTypes = async (answer: Answer, gameId: string) =>
  atLeastOne((await answer(getGameGoodsType(gameId)))?.GameGoodsType, noGoodsTypes);

export const allChildTypes: OptionSource = async (answer, goodsTypeId) =>
  (await answer(getGameGoodsType(goodsTypeId)))?.GameGoodsType ?? [];

export const couponGoodsTypes: OptionSource = async (answer, gameId) => {
  const filter = { isShowLinkType: false, propertyType: PropertyType.Coupons };
  return atLeastOne((await answer(getGameGoodsType(gameId, filter)))?.GameGoodsType, noGoodsTypes);
};

export const couponChildTypes: OptionSource = async (answer, goodsTypeId) =>
  (await answer(getGameGoodsType(goodsTypeId, { isShowLinkType: false })))?.GameGoodsType ?? [];

async function getOpenGameType(answer: Answer, BusinessType: MerchantType, ParentId?: string) {
  const params = { CurrentLevel: LevelType.GoodsType, ParentId, BusinessType };
  return (await answer(call(openedCategoriesApi.opened, params)))?.GameOtherIds;
}

export const openedCoinTypes: OptionSource = async (answer, gameId) => {
  const types = await allGoodsTypes(answer, gameId);
  const coins = atLeastOne(
    types.filter((type) => type.Property === GoodsTypeProperty.Coins),
    noGoodsTypes,
  );
  const ids = await getOpenGameType(answer, MerchantType.Mall, coins[0]?.ParentId);
  return atLeastOne(inOrderOf(ids ?? [], coins), noGoodsTypes);
};

/** Without a list in the answer, all types are offered. An empty list offers none. */
export const receivingGoodsTypes: OptionSource = async (answer, gameId) => {
  const ids = await getOpenGameType(answer, MerchantType.Receiving, gameId);
  const types = await allGoodsTypes(answer, gameId);
  return ids ? inOrderOf(ids, types) : types;
};

/** Returns the ids that are open for the member mall at one level, whatever their parent. */
async function getOpendGame(answer: Answer, CurrentLevel: LevelType) {
  const params = { CurrentLevel, BusinessType: MerchantType.Mall };
  const opened = await answer(call(openedCategoriesApi.openedWithMember, params));
  return atLeastOne(opened?.GameOtherIds, nothingOpened);
}

export const memberMallGoodsTypes: OptionSource = async (answer, gameId, level) => {
  const ids = await getOpendGame(answer, level);
  return atLeastOne(inOrderOf(ids, await allGoodsTypes(answer, gameId)), nothingOpened);
};

export const memberMallRouteNodes: OptionSource = async (answer, parentId, level) => {
  const ids = await getOpendGame(answer, level);
  return inOrderOf(ids, await allRouteNodes(answer, parentId, level));
};
