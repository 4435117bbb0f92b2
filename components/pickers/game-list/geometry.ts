import type { GameRow } from './gameRows';

export const ROW_HEIGHT = { gameClass: 58, sectionTitle: 36, gameItem: 60, placeholder: 32 };

export const INDEX_BAR = { top: 78, right: 16, width: 24, height: 508, keySide: 16 };

export interface RowLayout {
  index: number;
  offset: number;
  length: number;
}

/** Returns where each row begins. Only the blocks are measured, so a jump never waits for the rows in between. */
export function layOut(rows: GameRow[], blocksHeight: number): RowLayout[] {
  let end = 0;
  return rows.map(({ kind }, index) => {
    const offset = end;
    end += kind === 'recentAndHot' ? blocksHeight : ROW_HEIGHT[kind];
    return { index, offset, length: end - offset };
  });
}

export interface Heading {
  letter: string;
  offset: number;
}

export const headingsOf = (rows: GameRow[], layouts: RowLayout[]): Heading[] =>
  rows.flatMap((row, index) =>
    row.kind === 'sectionTitle' ? { letter: row.letter, offset: layouts[index]?.offset ?? 0 } : [],
  );

/** The scroll offset that puts a letter's heading right under the sticky class row. */
export function jumpOffset(headings: Heading[], letter: string) {
  const heading = headings.find((each) => each.letter === letter);
  return heading && heading.offset - ROW_HEIGHT.gameClass;
}

/** The letter whose section lies right under the sticky class row. */
export function letterAt(headings: Heading[], scrollY: number) {
  const probe = scrollY + ROW_HEIGHT.gameClass + 1;
  return headings.findLast((heading) => heading.offset <= probe)?.letter ?? 'A';
}

const HEADER_AND_TAB_BAR = 50 + 55;
const GAP_UNDER_BAR = 8;

/** The scale at which the bar fits the screen, at most 1. */
export function indexScale(screenHeight: number, insets: { top: number; bottom: number }) {
  const available =
    screenHeight - insets.top - insets.bottom - HEADER_AND_TAB_BAR - INDEX_BAR.top - GAP_UNDER_BAR;
  return Math.min(available / INDEX_BAR.height, 1);
}
