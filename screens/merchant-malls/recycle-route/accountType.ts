import { GoodsTypeProperty, goodsTypesApi } from '#/core/api/game/goodsTypes';
import { call } from '#/core/request/call';
import type { Outcome } from '#/core/request/outcome';

async function getOpenTypes(parentId: string) {
  const answer = await call(goodsTypesApi.sellList, { parentId });
  if (!answer.ok) return answer;
  return { ok: true, data: (answer.data?.GameGoodsType ?? []).filter(({ IsClose }) => !IsClose) } as const;
}

/** The goods type under which a game's accounts are sold: a child type, when there is one. Empty without any. */
export async function findAccountType(gameId: string): Promise<Outcome<string>> {
  const types = await getOpenTypes(gameId);
  if (!types.ok) return types;
  const idOf = (property: GoodsTypeProperty) => types.data.find(({ Property }) => Property === property)?.Id;
  // Where a game has both spellings, merchants buy back the accounts of this one.
  const type = idOf(GoodsTypeProperty.AccountVariant) ?? idOf(GoodsTypeProperty.Account);
  if (!type) return { ok: true, data: '' };
  const children = await getOpenTypes(type);
  return children.ok ? { ok: true, data: children.data[0]?.Id ?? type } : children;
}
