/*
 * Turns the catalogue into the flat rows of the game list. `SerializedData` files the games under
 * letters, then `gameRows` puts two fixed rows in front and flattens each section into a heading
 * with its games or one placeholder. An empty catalogue leaves just the two fixed rows.
 */
import { GameClass, type GameListRow } from '#/core/api/game/games';

export const LETTERS = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ'];

const MAX_HOT_GAMES = 10;

interface LetterSection {
  title: string;
  data: GameListRow[];
}

export type GameRow = { key: string } & (
  | { kind: 'recentAndHot' | 'gameClass' }
  | { kind: 'sectionTitle'; letter: string }
  | { kind: 'gameItem'; game: GameListRow }
  | { kind: 'placeholder' }
);

/** All 26 letters with their games, or no section at all while there is no catalogue. */
export function SerializedData(games: GameListRow[], gameClass = GameClass.All): LetterSection[] {
  if (games.length === 0) return [];
  // A game can name several classes in one string, hence the search within it. A game without a
  // class shows only under All.
  const shown =
    gameClass === GameClass.All ? games : games.filter((game) => game.GameType?.includes(gameClass));
  return LETTERS.map((title) => ({
    title,
    data: shown.filter((game) => game.NameInitials?.toUpperCase().startsWith(title)),
  }));
}

export const hotGames = (games: GameListRow[]) => games.filter((game) => game.IsHot).slice(0, MAX_HOT_GAMES);

/**
 * Keys use the position within the letter, so they stay unique even if a game is listed twice.
 */
function sectionRows({ title, data }: LetterSection): GameRow[] {
  const heading: GameRow = { kind: 'sectionTitle', key: `title_${title}`, letter: title };
  if (data.length === 0) return [heading, { kind: 'placeholder', key: `game_${title}_0` }];
  return [
    heading,
    ...data.map((game, index): GameRow => ({ kind: 'gameItem', key: `game_${title}_${index}`, game })),
  ];
}

export const gameRows = (sections: LetterSection[]): GameRow[] => [
  { kind: 'recentAndHot', key: 'recentAndHot' },
  { kind: 'gameClass', key: 'gameClass' },
  ...sections.flatMap(sectionRows),
];
