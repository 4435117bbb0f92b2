import { openOptions } from '#/components/form/route/routeRules';
import { type DealTypeOption, dealTypesApi } from '#/core/api/game/dealTypes';
import { GoodsTypeProperty, goodsTypesApi } from '#/core/api/game/goodsTypes';
import { mallConfigApi } from '#/core/api/game/mallConfig';
import { isRouteLevel, type LevelType, routesApi } from '#/core/api/game/routes';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import type { Outcome } from '#/core/request/outcome';
import { type ChooserOption, DEAL_TYPE_LEVEL } from './levels';

export interface OptionList {
  options: ChooserOption[];
  /** Set if the service has only this option, and the option isn't closed. */
  lone?: ChooserOption;
}

/** Sells an account to a recycle merchant. */
export const RECYCLING = { GameName: '极速回收', Name: '极速回收', GameNameSpell: 'jshs' };

/** Sells coins straight to a merchant. */
export const FAST_SHIPPING: ChooserOption = {
  Id: '0',
  Name: '极速出货',
  GameName: '极速出货',
  GameNameSpell: 'jsfh',
  ReConnamd: '0',
};

const ESCROW = '担保交易';

function listOf(rows: ChooserOption[] = [], options = rows): OptionList {
  return { options, lone: rows.length === 1 ? options[0] : undefined };
}

const toOption = (row: DealTypeOption, property: string | undefined): ChooserOption => ({
  ...row,
  Name: row.GameName,
  ...(property === GoodsTypeProperty.AccountVariant && row.GameName === ESCROW && RECYCLING),
});

async function getGameSellType(
  gameId: string,
  goodsType: ChooserOption,
  options: CallOptions,
): Promise<Outcome<OptionList>> {
  const isCoins = goodsType.Property === GoodsTypeProperty.Coins;
  const [answer, channels] = await Promise.all([
    call(dealTypesApi.sellList, { gameId, gameShopTypeId: goodsType.Id }, options),
    isCoins
      ? call(mallConfigApi.channels, { lastId: gameId, goodsTypeId: goodsType.Id }, options)
      : undefined,
  ]);
  if (!answer.ok) return answer;

  const list = listOf(answer.data?.map((row) => toOption(row, goodsType.Property)));
  if (!channels) return { ok: true, data: list };
  // Without `lone`, since the channels failed to load: selling to a merchant may be a second option.
  if (!channels.ok) return { ok: true, data: { options: list.options } };
  return {
    ok: true,
    data: channels.data?.receiving ? { options: [...list.options, FAST_SHIPPING] } : list,
  };
}

interface Place {
  gameId: string;
  parentId: string;
  level: LevelType;
  goodsType: ChooserOption | undefined;
}

/** The options of one level. */
export async function loadOptions(
  { gameId, parentId, level, goodsType }: Place,
  options: CallOptions,
): Promise<Outcome<OptionList>> {
  if (level === DEAL_TYPE_LEVEL && goodsType) return getGameSellType(gameId, goodsType, options);
  if (isRouteLevel({ LevelType: level })) {
    const answer = await call(routesApi.nodes, { ParentId: parentId }, options);
    if (!answer.ok) return answer;
    const servers = answer.data?.GameOther ?? [];
    return { ok: true, data: listOf(servers, openOptions(servers)) };
  }
  const answer = await call(goodsTypesApi.sellList, { parentId }, options);
  return answer.ok ? { ok: true, data: listOf(answer.data?.GameGoodsType) } : answer;
}
