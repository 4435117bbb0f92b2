import { type GameGoodsType, goodsTypesApi, isAccountProperty } from '#/core/api/game/goodsTypes';
import { call } from '#/core/request/call';
import type { Outcome } from '#/core/request/outcome';

async function firstOpen(parentId: string, isWanted: (type: GameGoodsType) => boolean = () => true) {
  const answer = await call(goodsTypesApi.sellList, { parentId });
  if (!answer.ok) return answer;
  const type = answer.data?.GameGoodsType?.find((each) => !each.IsClose && isWanted(each));
  return { ok: true, data: type?.Id } as const;
}

/** The goods type under which a game's accounts are sold: a child type, when there is one. Empty without any. */
export async function findAccountType(gameId: string): Promise<Outcome<string>> {
  const type = await firstOpen(gameId, ({ Property }) => isAccountProperty(Property));
  if (!type.ok) return type;
  if (!type.data) return { ok: true, data: '' };
  const child = await firstOpen(type.data);
  return child.ok ? { ok: true, data: child.data ?? type.data } : child;
}
