import { GoodsTypeProperty, goodsTypesApi } from '#/core/api/game/goodsTypes';
import { call } from '#/core/request/call';
import type { Outcome } from '#/core/request/outcome';

async function getOpenTypes(parentId: string) {
  const answer = await call(goodsTypesApi.sellList, { parentId });
  if (!answer.ok) return answer;
  return { ok: true, data: (answer.data?.GameGoodsType ?? []).filter(({ IsClose }) => !IsClose) } as const;
}

/** Returns the goods type of a game's accounts, or its child type if there is one. "" if the game has no accounts. */
export async function findAccountType(gameId: string): Promise<Outcome<string>> {
  const types = await getOpenTypes(gameId);
  if (!types.ok) return types;
  const idOf = (property: GoodsTypeProperty) => types.data.find(({ Property }) => Property === property)?.Id;
  // A game can list accounts under both properties. Merchants then buy back those of `AccountVariant`.
  const type = idOf(GoodsTypeProperty.AccountVariant) ?? idOf(GoodsTypeProperty.Account);
  if (!type) return { ok: true, data: '' };
  const children = await getOpenTypes(type);
  return children.ok ? { ok: true, data: children.data[0]?.Id ?? type } : children;
}
