/*
 * Serves the goods types under a game or place, with their units, delivery setting and attributes.
 * `list` and `sellList` read the same tree, but `sellList` keeps the types that have a way to be
 * sold.
 */
import { GameAttributeType, goodsTypesApi } from '#/core/api/game/goodsTypes';
import { serve } from '#/sandbox/gateway/handlers';
import { toText } from '#/sandbox/gateway/params';
import {
  gameOf,
  goodsTypesOf,
  goodsTypesUnder,
  isOfPropertyType,
  routeOf,
  toGameGoodsType,
} from '#/sandbox/world/catalogue/lookups';
import { canTransfer, isAccountType } from '#/sandbox/world/publishing/accountTerms';

/**
 * Attribute types without an entry here yield an undefined value.
 */
const attributesOf = (goodsTypeId: string): Record<number, string> => ({
  [GameAttributeType.ScreenshotCheck]: '支持',
  [GameAttributeType.Transfer]: canTransfer(goodsTypeId) ? '换绑,过户' : '换绑',
});

export const goodsTypes = serve(goodsTypesApi, {
  list: (params) => {
    const propertyType = toText(params, 'propertyType');
    const parentId = toText(params, 'parentId');
    // `parentId` may be a place in the game, such as a server. The goods types are then those of the game.
    const types = goodsTypesUnder(routeOf(parentId).length > 0 ? gameOf(parentId)?.Id : parentId);
    // Null means that `parentId` is itself a goods type with nothing beneath it. An id that is
    // unknown gives an object with an empty list instead.
    const isChildless = goodsTypesOf(parentId).length > 0 && types.length === 0;
    if (isChildless) return null;
    // The level comes from the first type before the property filter, so it is known even if the
    // filter leaves no types.
    const LevelType = types[0]?.CurrentLevelType;
    return {
      LevelType,
      RouteName: gameOf(parentId)?.levels.find((level) => level.LevelType === LevelType)?.RouteName,
      GameGoodsType: types
        .filter((type) => !propertyType || isOfPropertyType(type, propertyType))
        .map(toGameGoodsType),
    };
  },

  sellList: ({ parentId }) => ({
    GameGoodsType: goodsTypesUnder(parentId)
      .filter((type) => type.dealTypes.length > 0)
      .map(toGameGoodsType),
  }),

  // An unknown goods type gives false, because `some` finds nothing in an empty list.
  isOpenDeliveryTime: ({ shopGoodsTypeId }) =>
    goodsTypesOf(shopGoodsTypeId).some((type) => type.sortsByDelivery),

  units: (params) => {
    const UnitName = goodsTypesOf(toText(params, 'gameGoodsTypeId'))[0]?.unit;
    return UnitName ? [{ UnitName }] : [];
  },

  attributes: (searches) => {
    // Searches for other goods are dropped, so the answers can be fewer than the searches and are
    // told apart by `AttributeType`.
    const ofAccounts = searches.filter(({ gameTypeId }) => isAccountType(gameTypeId));
    const answers = ofAccounts.map(({ gameTypeId, type }) => ({
      AttributeType: type,
      AttributeValue: attributesOf(gameTypeId)[type],
    }));
    const official = { AttributeType: GameAttributeType.OfficialScreenshots, AttributeValue: '支持' };
    // The official-screenshots row is added once, after the others, even if nobody asked for it.
    // Two searches of which one is for an account thus give two rows, and none for an account
    // gives an empty list.
    return answers.length > 0 ? [...answers, official] : [];
  },
});
