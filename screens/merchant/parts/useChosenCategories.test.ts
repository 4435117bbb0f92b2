import { act, renderHook } from '@testing-library/react-native';
import { gameInfoApi } from '#/core/api/game/gameInfo';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { goodsTypeNamed, nodeNamed } from '#/sandbox/world/catalogue/lookups';
import { sandbox } from '#/testing/sandbox';
import { shownToasts } from '#/testing/toasts';
import { useChosenCategories } from './useChosenCategories';

const { flagship, noRoute } = GAMES;

async function choose(...choices: [goodsTypeId: string, lastId: string][]) {
  await sandbox.signIn('buyer');
  const { result } = renderHook(useChosenCategories);
  const add = (...more: typeof choices) =>
    act(() => Promise.all(more.map((each) => result.current.add(...each))));
  await add(...choices);
  return { add, chosen: () => result.current.chosen };
}

test('a category is named by game, server and goods type, and counts once', async () => {
  const coins = goodsTypeNamed(flagship, '游戏币').Id;
  const server = nodeNamed(flagship, '剑啸九天').Id;
  const { chosen } = await choose(
    [coins, server],
    [coins, server],
    [goodsTypeNamed(noRoute, '游戏币').Id, noRoute.Id],
  );
  expect(chosen().map(({ Route }) => Route)).toEqual([
    `${flagship.Name}/电信一区/剑啸九天/游戏币`,
    `${noRoute.Name}/游戏币`,
  ]);
  expect(shownToasts()).toEqual(['您选择的类目已存在！']);
});

test('an application waits for the category that was just picked', async () => {
  await sandbox.signIn('buyer');
  const { result } = renderHook(useChosenCategories);
  const release = sandbox.hold(gameInfoApi.entries);
  const picked = {
    GoodsTypeId: goodsTypeNamed(flagship, '游戏币').Id,
    LastId: nodeNamed(flagship, '剑啸九天').Id,
  };
  const adding = result.current.add(picked.GoodsTypeId, picked.LastId);
  const sent = result.current.settle();
  await act(async () => {
    release();
    await adding;
  });
  expect(await sent).toEqual([picked]);
});

test('thirty categories are the most, whatever the next one is', async () => {
  sandbox.override(gameInfoApi.entries, { data: [{}] });
  const { add, chosen } = await choose(
    ...Array.from({ length: 30 }, (_, id) => ['1', String(id)] as [string, string]),
  );
  await add(['1', '0']);
  expect(chosen()).toHaveLength(30);
  expect(shownToasts()).toEqual(['选择经营类目最大不能超过30条']);
});
