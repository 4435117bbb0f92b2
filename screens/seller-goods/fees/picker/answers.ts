import { isRouteLevel, routesApi } from '#/core/api/game/routes';
import { call } from '#/core/request/call';
import { ADDED_SERVICE_LEVEL, ORDER_TYPE_LEVEL, routeLevelsOf } from './levels';
import { type Picker, takeOptions, takeRoute, type Wanted, type WantedOptions } from './moves';
import { loadOptions } from './options';

interface Answer {
  /** How the sheet changes. Missing if it stays as it is. */
  move?: (picker: Picker) => Picker;
  complaint?: string;
}

const PARENTLESS = new Map([
  [ORDER_TYPE_LEVEL, '请选择商品类型!'],
  [ADDED_SERVICE_LEVEL, '请选择订单类型!'],
]);

async function askRoute(gameId: string): Promise<Answer> {
  const answer = await call(routesApi.levels, { GameId: gameId });
  if (!answer.ok) return {};
  const route = routeLevelsOf(answer.data ?? []);
  if (route.length === 0) return { complaint: '没有可选择的路由！' };
  return { move: (picker) => takeRoute(picker, route) };
}

async function askOptions(wanted: WantedOptions): Promise<Answer> {
  const { level, parentId } = wanted;
  if (!parentId && PARENTLESS.has(level)) return { complaint: PARENTLESS.get(level) };
  const answer = await loadOptions(level, parentId);
  if (!answer.ok) return {};
  if (isRouteLevel({ LevelType: level }) && !answer.data?.length) return { complaint: '没有可选择的区服！' };
  return { move: (picker) => takeOptions(picker, wanted, answer.data) };
}

/** Loads what the sheet waits for. A failed request has already been shown to the user. */
export const ask = (wanted: Wanted) =>
  wanted.kind === 'route' ? askRoute(wanted.gameId) : askOptions(wanted);
