/**
 * The way down some levels, where each choice decides what the next level offers: from a game to its server, or from a
 * goods type to a deal type. Every chooser has its own table of levels, which numbers name (their `LevelType` or their
 * place), and tells these moves which of them count, from the top.
 */
export interface LevelChoices<Option> {
  /** By the number of their level. */
  choices: { readonly [level: number]: Option | undefined };
  /** The level whose options show. */
  current: number;
}

/** For choosers that load a level's options with each move to it. */
export interface Walk<Option> extends LevelChoices<Option> {
  /** Counts the moves. */
  visit: number;
  /** A choice has led to this level, where a lone option is then chosen by itself. */
  walksOn: boolean;
}

type Levels = readonly number[];

export const startAt = (current: number) => ({ choices: {}, current, visit: 0, walksOn: true });

export const levelAfter = (levels: Levels, level: number) => levels[levels.indexOf(level) + 1];

/** The current level takes an option. */
export const take = <Option, State extends LevelChoices<Option>>(state: State, option: Option): State => ({
  ...state,
  choices: { ...state.choices, [state.current]: option },
});

/** Takes away what was chosen at the current level and below it. */
export function forget<State extends LevelChoices<unknown>>(levels: Levels, state: State): State {
  const above = levels.slice(0, levels.indexOf(state.current));
  return { ...state, choices: Object.fromEntries(above.map((level) => [level, state.choices[level]])) };
}

/** The same, unless the option is the one that was chosen here: then the way below it still holds. */
export function forgetUnless<State extends LevelChoices<{ Id: string }>>(
  levels: Levels,
  state: State,
  { Id }: { Id: string },
) {
  const chosen = state.choices[state.current];
  return !chosen || chosen.Id === Id ? state : forget(levels, state);
}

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
  const next = levelAfter(levels, walk.current);
  return next === undefined ? { ...walk, walksOn: false } : moveTo(walk, next, true);
}
