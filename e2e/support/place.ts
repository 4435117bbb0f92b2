import { expect } from '@playwright/test';

interface Place {
  x: number;
  y: number;
  width: number;
  height: number;
}

/**
 * Matches a bounding box at this place. Sides can be left out. Ignores differences below half a point: after a new
 * layout, even an element that stays in place can differ by a fraction.
 */
export function at(place: Partial<Place> | null) {
  if (!place) throw new Error('Nothing was drawn there.');
  const sides = Object.entries(place).map(([side, value]) => [side, expect.closeTo(value, 0)]);
  return expect.objectContaining(Object.fromEntries(sides));
}
