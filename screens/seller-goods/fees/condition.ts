import { isRouteLevel, LevelType } from '#/core/api/game/routes';
import type { ServiceFeeQuery } from '#/core/api/order/fees';
import { isFilled } from '#/core/validation/emptiness';
import { ADDED_SERVICE_LEVEL, type FeeOption, ORDER_TYPE_LEVEL } from './picker/levels';

/** What a fee depends on besides the amount. */
export interface FeeCondition {
  /** The game and the servers, from the top. */
  route: FeeOption[];
  /** The choice that completes the route. */
  server?: FeeOption;
  goodsType?: FeeOption;
  childType?: FeeOption;
  orderType?: FeeOption;
  addedService?: FeeOption;
}

export const NO_CONDITION: FeeCondition = { route: [] };

function placed(route: FeeOption[], option: FeeOption) {
  const isSameLevel = (each: FeeOption) => each.LevelType === option.LevelType;
  return route.some(isSameLevel)
    ? route.map((each) => (isSameLevel(each) ? option : each))
    : [...route, option];
}

/** Replaces the earlier choice at that level. A game also clears the server, and a goods type its child type. */
export function withChoice(before: FeeCondition, option: FeeOption, endsRoute: boolean): FeeCondition {
  const condition = endsRoute ? { ...before, server: option } : before;
  switch (option.LevelType) {
    case LevelType.Game:
      return { ...condition, route: [option], server: undefined };
    case LevelType.GoodsType:
      return { ...condition, goodsType: option, childType: undefined };
    case LevelType.ChildGoodsType:
      return { ...condition, childType: option };
    case ORDER_TYPE_LEVEL:
      return { ...condition, orderType: option };
    case ADDED_SERVICE_LEVEL:
      return { ...condition, addedService: option };
    default:
      return isRouteLevel(option) ? { ...condition, route: placed(condition.route, option) } : condition;
  }
}

/** The names of what has been chosen, or "" while nothing has. */
export const pathOf = (options: (FeeOption | undefined)[]) =>
  options.flatMap((option) => option?.Name ?? []).join('/');

/** `undefined` while a choice is missing. Fees do not depend on the child type. */
export function feeQuery(amount: string, condition: FeeCondition): ServiceFeeQuery | undefined {
  const { server, goodsType, orderType, addedService } = condition;
  if (!isFilled(server?.Id) || !isFilled(goodsType?.Id)) return undefined;
  if (!isFilled(orderType?.Id) || !isFilled(addedService?.Id)) return undefined;
  return {
    LastId: server.Id,
    GameGoodsTypeId: goodsType.Id,
    ChargeType: orderType.Id,
    AddedServiceType: [addedService.Id],
    OrderMoney: amount,
  };
}
