import { expect } from '@playwright/test';

interface Place {
  x: number;
  y: number;
  width: number;
  height: number;
}

/**
 * Matches a bounding box that lies at this place, or at what is given of it. Less than half a point apart is the same
 * place: what stands still can differ by a fraction from one layout to the next.
 */
export function at(place: Partial<Place> | null) {
  if (!place) throw new Error('Nothing was drawn there.');
  const sides = Object.entries(place).map(([side, value]) => [side, expect.closeTo(value, 0)]);
  return expect.objectContaining(Object.fromEntries(sides));
}
