import { gameInfoApi } from '#/core/api/game/gameInfo';
import { sandbox } from '#/testing/sandbox';
import { loadRoles } from './loadRoles';

test.each([
  ['seller', 1, 20, false],
  ['seller', 2, 0, false],
  ['buyer', 2, 5, true],
])('%s, page %i: %i rows, ended %s', async (account, page, length, ended) => {
  await sandbox.signIn(account);
  expect(await loadRoles(page)).toMatchObject({ rows: { length }, ended });
});

test('a role is named by its route, by the whole game, or not at all', async () => {
  await sandbox.signIn('buyer');
  const pages = [await loadRoles(1), await loadRoles(2)];
  const [first, second] = pages.map((page) => ('rows' in page ? page.rows : []));
  expect(first?.[0]).toMatchObject({
    GameTitle: '苍穹剑歌',
    GameQuFuName: expect.stringMatching(/.\/剑啸九天$/),
  });
  expect(first?.[1]).toMatchObject({ GameTitle: '星渊幻想', GameQuFuName: '全区全服' });
  expect(second?.at(-1)).not.toHaveProperty('GameTitle');
});

test('the roles are there without the names of their games', async () => {
  await sandbox.signIn('buyer');
  sandbox.override(gameInfoApi.rows, { code: 1, message: '繁忙' });
  expect(await loadRoles(1)).toMatchObject({ rows: { length: 20 }, additions: [{ ok: false }] });
});
