/**
 * Moves through levels of choices. Each choice decides what the next level offers: from a game to its server, or from a
 * goods type to a deal type. Each chooser passes the numbers of its levels as `levels`, top first. They are
 * `LevelType`s or positions.
 */
export interface LevelChoices<Option> {
  /** The chosen options, by the number of their level. */
  choices: { readonly [level: number]: Option | undefined };
  /** The level whose options show. */
  current: number;
}

/** For choosers that load a level's options with each move to it. */
export interface Walk<Option> extends LevelChoices<Option> {
  /** Counts the moves. */
  visit: number;
  /** A choice has led to this level. If the level has only one option, that is chosen automatically. */
  walksOn: boolean;
}

type Levels = readonly number[];

export const startAt = (current: number) => ({ choices: {}, current, visit: 0, walksOn: true });

export const levelAfter = (levels: Levels, level: number) => levels[levels.indexOf(level) + 1];

/** Chooses an option at the current level. */
export const take = <Option, State extends LevelChoices<Option>>(state: State, option: Option): State => ({
  ...state,
  choices: { ...state.choices, [state.current]: option },
});

/** Takes away what was chosen at the current level and below it. */
export function forget<State extends LevelChoices<unknown>>(levels: Levels, state: State): State {
  const above = levels.slice(0, levels.indexOf(state.current));
  return { ...state, choices: Object.fromEntries(above.map((level) => [level, state.choices[level]])) };
}

/** As `forget`, but changes nothing if the option is the one already chosen at this level. */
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

/** Moves to a level that the user has picked. Nothing is chosen automatically there. */
export const goTo = <W extends Walk<unknown>>(walk: W, level: number) => moveTo(walk, level, false);

/** Moves to the next level, or stays at the last one. */
export function moveOn<W extends Walk<unknown>>(levels: Levels, walk: W): W {
  const next = levelAfter(levels, walk.current);
  return next === undefined ? { ...walk, walksOn: false } : moveTo(walk, next, true);
}
