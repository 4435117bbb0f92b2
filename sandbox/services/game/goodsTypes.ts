import { goodsTypesApi, isAccountProperty } from '#/core/api/game/goodsTypes';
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

/** By attribute type: 8 offers the screenshot service, 37 the transfer of ownership. */
const ACCOUNT_ATTRIBUTES: Record<number, string> = { 8: '截图认证', 37: '支持过户' };

export const goodsTypes = serve(goodsTypesApi, {
  list: (params) => {
    const propertyType = toText(params, 'propertyType');
    const parentId = toText(params, 'parentId');
    // Whoever has come down to a server asks for the goods types there.
    const types = goodsTypesUnder(routeOf(parentId).length > 0 ? gameOf(parentId)?.Id : parentId);
    const isChildless = goodsTypesOf(parentId).length > 0 && types.length === 0;
    if (isChildless) return null;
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

  isOpenDeliveryTime: ({ shopGoodsTypeId }) =>
    goodsTypesOf(shopGoodsTypeId).some((type) => type.sortsByDelivery),

  units: (params) => {
    const UnitName = goodsTypesOf(toText(params, 'gameGoodsTypeId'))[0]?.unit;
    return UnitName ? [{ UnitName }] : [];
  },

  attributes: (searches) =>
    searches
      .filter(({ gameTypeId }) => isAccountProperty(goodsTypesOf(gameTypeId)[0]?.Property))
      .map(({ type }) => ({ AttributeType: type, AttributeValue: ACCOUNT_ATTRIBUTES[type] })),
});
