export type CreditKind = 'heart' | 'diamond' | 'crown';

export interface CreditLevel {
  kind: CreditKind;
  /** How many icons: 1 to 5, or 0 when the points are negative or no number. */
  count: number;
}

/** The points at which each icon is earned, highest band first. */
const BANDS: [kind: CreditKind, steps: number[]][] = [
  ['crown', [1501, 20_001, 50_001, 100_001, 200_001]],
  ['diamond', [151, 211, 301, 501, 801]],
  ['heart', [0, 11, 31, 61, 101]],
];

export function backCreditLevel(points: number | null | undefined): CreditLevel {
  for (const [kind, steps] of BANDS) {
    const count = steps.filter((step) => points != null && points >= step).length;
    if (count > 0) return { kind, count };
  }
  return { kind: 'heart', count: 0 };
}
