/*
 * Checks how games are filed under letters, and how the index turns a letter into a scroll offset
 * and an offset back into a letter. The expected offsets are sums of the fixed row heights, with
 * 200 assumed for the measured blocks, so a change to `ROW_HEIGHT` shows up here.
 */
import { GameClass, type GameListRow } from '#/core/api/game/games';
import { gameRows, hotGames, SerializedData } from './gameRows';
import { headingsOf, INDEX_BAR, indexScale, jumpOffset, layOut, letterAt } from './geometry';

const game = (NameInitials: string | undefined, GameType?: string): GameListRow => ({
  Id: `${NameInitials}`,
  Name: `${NameInitials}`,
  NameInitials,
  GameType,
});

const GAMES = [
  game('wx', '手机游戏'),
  game('AB', '网络游戏'),
  game('AA', '网络游戏,手机游戏'),
  game('3D', '手机游戏'),
  game(undefined, '手机游戏'),
  game('C'),
];

describe('filing games under letters', () => {
  // AA carries both classes in one string and so appears under either. C has no class and shows
  // only under All. 3D and the game without initials belong to no letter.
  test.each([
    [GameClass.All, { A: ['AB', 'AA'], C: ['C'], W: ['wx'] }],
    [GameClass.Pc, { A: ['AB', 'AA'] }],
    [GameClass.Mobile, { A: ['AA'], W: ['wx'] }],
  ])('%s', (gameClass, expected) => {
    const sections = SerializedData(GAMES, gameClass);
    const filled = sections.filter(({ data }) => data.length > 0);

    expect(sections).toHaveLength(26);
    expect(Object.fromEntries(filled.map(({ title, data }) => [title, data.map(({ Id }) => Id)]))).toEqual(
      expected,
    );
  });

  test('has no letters without a catalogue', () => {
    expect(gameRows(SerializedData([])).map(({ key }) => key)).toEqual(['recentAndHot', 'gameClass']);
  });

  test('takes the first ten hot games, also those under no letter', () => {
    const hot = Array.from({ length: 11 }, (_, index) => ({ ...game(`${index}`), IsHot: true }));
    expect(hotGames([game('A'), ...hot])).toEqual(hot.slice(0, 10));
  });
});

describe('the letter index', () => {
  const rows = gameRows(SerializedData(GAMES));
  const headings = headingsOf(rows, layOut(rows, 200));

  // The heading of A begins at 200 + 58 = 258, and the jump takes the 58 of the sticky class row
  // off again. B follows one heading and two games later, C after the heading and placeholder of
  // B.
  test.each([
    ['A', 200],
    ['B', 200 + 36 + 2 * 60],
    ['C', 200 + 36 + 2 * 60 + 36 + 32],
  ])('jumps to %s at %d, where tracking takes it up', (letter, offset) => {
    expect(jumpOffset(headings, letter)).toBe(offset);
    expect(letterAt(headings, offset)).toBe(letter);
  });

  // B's heading begins at 258 + 156 = 414. The probe lies 59 below the scroll offset, so 354 gives
  // 413, still A, and 355 gives 414, already B.
  test.each([
    [0, 'A'],
    [354, 'A'],
    [355, 'B'],
    [99_999, 'Z'],
  ])('highlights at %d the letter %s', (scrollY, letter) => {
    expect(letterAt(headings, scrollY)).toBe(letter);
  });

  test.each([
    [844, { top: 47, bottom: 34 }],
    [640, { top: 0, bottom: 0 }],
    [568, { top: 20, bottom: 0 }],
  ])('ends above the tab bar of a screen %d high', (screenHeight, insets) => {
    const end = insets.top + 50 + INDEX_BAR.top + INDEX_BAR.height * indexScale(screenHeight, insets);
    expect(end).toBeLessThan(screenHeight - insets.bottom - 55);
  });
});
