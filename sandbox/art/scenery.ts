import type { Dice } from '#/sandbox/art/dice';
import type { Palette } from '#/sandbox/art/palettes';
import { box, disc, glow, gradient, oval, place, shape, sparkle, times } from '#/sandbox/art/svg';

const pagoda = (color: string, lamp: string) =>
  times(4, (floor) => {
    const roof = shape('M-44-26Q-22-24-12-40H12Q22-24 44-26L32-16H-32Z', color);
    return place(
      0,
      floor * -26,
      1 - floor * 0.16,
      box(-22, -20, 44, 60, color) + roof + box(-5, -13, 10, 9, lamp),
    );
  });

const castle = (color: string, lamp: string) =>
  box(-40, -36, 80, 76, color) +
  times(3, (at) => {
    const tower = shape('M-11 80V-56H-16L0-88 16-56H11V80Z', color) + box(-3, -48, 6, 12, lamp, 3);
    return place((at - 1) * 36, at === 1 ? -26 : 0, 1, tower);
  });

const pine = (color: string) => shape('M0-70 15-42H8L22-18H12L28 8H-28L-12-18H-22L-8-42H-15Z', color);

function ridge(dice: Dice, width: number, height: number, top: number, rise: number, color: string) {
  const step = width / 8;
  const peaks = times(9, (at) => `L${at * step} ${top - dice.between(0, rise / 2) - (at % 2) * (rise / 2)}`);
  return shape(`M0 ${height}${peaks}V${height}Z`, color);
}

export const stars = (dice: Dice, width: number, height: number, count: number) =>
  times(count, () => sparkle(dice.between(0, width), dice.between(0, height), dice.between(2, 7)));

/** Sky, moon and two mountain ranges in a square: a simpler scenery for very small pictures. */
export const skyline = (dice: Dice, { night, deep, mid, light }: Palette, size: number) =>
  [
    gradient('sky', deep, mid, light, light),
    box(0, 0, size, size, 'url(#sky)'),
    disc(size * 0.82, size * 0.22, size / 10, '#fff', 0.85),
    ridge(dice, size, size, size * 0.62, size / 4, mid),
    ridge(dice, size, size, size * 0.76, size / 8, deep),
    oval(size / 2, size, size, size / 5, night),
  ].join('');

/** Sky, moon, mountains, a landmark and a wooded foreground, filling the given size. */
export function scenery(dice: Dice, { night, deep, mid, light }: Palette, width: number, height: number) {
  const unit = Math.min(width, height) / 360;
  const moonX = (width * dice.between(55, 85)) / 100;
  const landmark = dice.pick([pagoda, castle])(deep, light);
  const ground = height * 0.86;
  return [
    gradient('sky', deep, mid, light, light),
    gradient('far', mid, light),
    gradient('near', deep, mid),
    gradient('ground', deep, night),
    box(0, 0, width, height, 'url(#sky)'),
    stars(dice, width, height / 2, 12),
    glow(moonX, height * 0.26, 120 * unit, 0.6),
    disc(moonX, height * 0.26, 38 * unit, '#fff', 0.85),
    times(4, () =>
      box(dice.between(-40, width), dice.between(20, height / 2), 130 * unit, 12 * unit, '#fff', 8, 0.22),
    ),
    ridge(dice, width, height, height * 0.62, 120 * unit, 'url(#far)'),
    place(width * dice.pick([0.18, 0.82]), height * 0.68, 1.15 * unit, landmark),
    ridge(dice, width, height, height * 0.76, 60 * unit, 'url(#near)'),
    times(8, (at) =>
      place(width * (at % 2 ? 1 - at / 36 : at / 36), ground, (unit * dice.between(7, 13)) / 10, pine(night)),
    ),
    shape(`M0 ${ground}Q${width / 2} ${height * 0.72} ${width} ${ground}V${height}H0Z`, 'url(#ground)'),
  ].join('');
}
