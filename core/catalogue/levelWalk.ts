/**
 * The way down some levels, where each choice decides what the next level offers: from a game to its server, or from a
 * goods type to a deal type. Every chooser has its own table of levels, which a number names (their place or their
 * `LevelType`), and tells these moves which of them count, from the top.
 */
export interface Walk<Option> {
  /** By the number of their level. */
  choices: { readonly [level: number]: Option | undefined };
  /** The level whose options show. */
  current: number;
  /** Counts the moves, since each loads the level's options afresh. */
  visit: number;
  /** A choice has led to this level, where a lone option is then chosen by itself. */
  walksOn: boolean;
}

type Levels = readonly number[];

export const startAt = (current: number) => ({ choices: {}, current, visit: 0, walksOn: true });

const moveTo = <W extends Walk<unknown>>(walk: W, current: number, walksOn: boolean): W => ({
  ...walk,
  current,
  walksOn,
  visit: walk.visit + 1,
});

/** To a level of the user's own choice. Nothing is chosen by itself there. */
export const goTo = <W extends Walk<unknown>>(walk: W, level: number) => moveTo(walk, level, false);

/** To the next level. The last one stays open. */
export function moveOn<W extends Walk<unknown>>(levels: Levels, walk: W): W {
  const next = levels[levels.indexOf(walk.current) + 1];
  return next === undefined ? { ...walk, walksOn: false } : moveTo(walk, next, true);
}

/** Takes away what was chosen at the current level and below it. */
export function forget<W extends Walk<unknown>>(levels: Levels, walk: W): W {
  const above = levels.slice(0, levels.indexOf(walk.current));
  return { ...walk, choices: Object.fromEntries(above.map((level) => [level, walk.choices[level]])) };
}

/** The same, unless the option is the one that was chosen here: then the way below it still holds. */
export function forgetUnless<W extends Walk<{ Id: string }>>(
  levels: Levels,
  walk: W,
  { Id }: { Id: string },
) {
  const chosen = walk.choices[walk.current];
  return !chosen || chosen.Id === Id ? walk : forget(levels, walk);
}

export const take = <Option, W extends Walk<Option>>(walk: W, option: Option): W => ({
  ...walk,
  choices: { ...walk.choices, [walk.current]: option },
});
