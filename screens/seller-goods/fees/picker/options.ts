import { dealTypesApi } from '#/core/api/game/dealTypes';
import { GameClass } from '#/core/api/game/games';
import { goodsTypesApi } from '#/core/api/game/goodsTypes';
import { LevelType, routesApi } from '#/core/api/game/routes';
import { ChargeType, SaleService } from '#/core/api/order/fees';
import { getListDataSearch } from '#/core/catalogue/queries';
import { call } from '#/core/request/call';
import type { Outcome } from '#/core/request/outcome';
import { ADDED_SERVICE_LEVEL, type FeeOption, ORDER_TYPE_LEVEL } from './levels';

type Row = Omit<FeeOption, 'LevelType'>;

export const GAME_CLASSES: FeeOption[] = [GameClass.Mobile, GameClass.Pc].map((gameClass) => ({
  Id: gameClass,
  Name: gameClass,
  LevelType: LevelType.None,
}));

const ORDINARY: Row = { Id: SaleService.None, Name: '普通交易' };
const WITH_SELLER_DELIVERY: Row[] = [
  ORDINARY,
  { Id: SaleService.SafeGuard, Name: '安全保障' },
  { Id: SaleService.AssignedBuyer, Name: '指定买家' },
  { Id: SaleService.Deposit, Name: '押金赔付' },
];

const addedServicesOf = (orderTypeId: string) =>
  Number(orderTypeId) === ChargeType.SellerDelivery ? WITH_SELLER_DELIVERY : [ORDINARY];

async function read<Data>(
  request: Promise<Outcome<Data>>,
  rowsOf: (data: Data) => Row[] | undefined,
): Promise<Outcome<Row[] | undefined>> {
  const answer = await request;
  return answer.ok ? { ok: true, data: rowsOf(answer.data) } : answer;
}

/** The options of a level. `undefined`, not an empty list, for a goods type without child types. */
export async function loadOptions(level: LevelType, parentId: string): Promise<Outcome<Row[] | undefined>> {
  switch (level) {
    case LevelType.None:
      return { ok: true, data: GAME_CLASSES };
    case LevelType.Game:
      return getListDataSearch(parentId === GameClass.Mobile);
    case LevelType.GoodsType:
    case LevelType.ChildGoodsType:
      return read(call(goodsTypesApi.list, { ParentId: parentId, IsShowLinkType: false }), (data) =>
        data ? (data.GameGoodsType ?? []) : undefined,
      );
    case ORDER_TYPE_LEVEL:
      return call(dealTypesApi.orderTypes, { GoodsTypeId: parentId });
    case ADDED_SERVICE_LEVEL:
      return { ok: true, data: addedServicesOf(parentId) };
    default:
      return read(call(routesApi.nodes, { ParentId: parentId }), (data) => data?.GameOther);
  }
}
