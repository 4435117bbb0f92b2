import { storage } from '#/core/platform/storage';
import { readRecentChoices, recordRecentChoice } from './recentChoices';

const game = (Id: string) => ({ Id, Name: `游戏${Id}`, Icon: `//img/${Id}` });

test('keeps the five newest games of each side, once each and without their other fields', async () => {
  for (const id of '1234563') await recordRecentChoice('Buy', { ...game(id), ...{ IsHot: true } });
  await recordRecentChoice('Sell', game('9'));

  expect(await storage.getJson('BuyRecentChoices')).toEqual([...'36542'].map(game));
  expect(await storage.getJson('SellRecentChoices')).toEqual([game('9')]);
});

test.each([
  ['[{', undefined],
  ['{"Id":"1"}', undefined],
  ['[]', []],
  [JSON.stringify([null, ...[...'123456'].map(game)]), [...'12345'].map(game)],
])('reads the stored text %s', async (text, expected) => {
  await storage.set('BuyRecentChoices', text);
  expect(await readRecentChoices('Buy')).toEqual(expected);
});

test('replaces an unreadable list unless asked to keep it', async () => {
  await storage.set('BuyRecentChoices', '[{');

  await recordRecentChoice('Buy', game('1'), { keepUnreadable: true });
  expect(await storage.get('BuyRecentChoices')).toBe('[{');

  await recordRecentChoice('Buy', game('1'));
  expect(await readRecentChoices('Buy')).toEqual([game('1')]);
});
