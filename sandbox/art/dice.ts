import type { Seed } from '#/sandbox/art/pictures';

export interface Dice {
  /** A whole number, both ends included. */
  between(least: number, most: number): number;
  pick<T>(choices: readonly [T, ...T[]]): T;
}

/** Random numbers that are the same for the same seed: FNV-1a feeding Mulberry32. */
export function diceFor(seed: Seed): Dice {
  let state = 2166136261;
  for (const char of String(seed)) state = Math.imul(state ^ char.charCodeAt(0), 16777619);

  const between = (least: number, most: number) => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    const fraction = ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
    return least + Math.floor(fraction * (most - least + 1));
  };
  return { between, pick: (choices) => choices[between(0, choices.length - 1)] ?? choices[0] };
}
