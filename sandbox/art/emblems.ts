import type { Dice } from '#/sandbox/art/dice';
import type { Emblem } from '#/sandbox/art/pictures';
import { box, disc, line, outlined, oval, place, shape, sparkle, times } from '#/sandbox/art/svg';

const GOLD = 'url(#gold)';
const STEEL = 'url(#steel)';
const INK = '#2a1638';

const flat = (...parts: string[]) => outlined('none', 0, parts.join(''));
const slanted = (...parts: string[]) => place(0, 0, 1, parts.join(''), 40);
const stack = (x: number, y: number, count: number) =>
  times(count, (at) => box(x - 19, y - at * 9, 38, 11, GOLD, 5.5));

/** Each is drawn around the origin and fits a square of 100. */
const DRAWINGS: Record<Emblem, (color: string) => string[]> = {
  sword: (color) => [
    slanted(
      shape('M0-58 11-42 8 18H-8L-11-42Z', STEEL),
      flat(shape('M0-46 3-38 2 16H-2L-3-38Z', color)),
      box(-4.5, 24, 9, 22, '#7a3b22', 3),
      shape('M-25 10Q-12 20 0 13Q12 20 25 10Q20 29 0 28Q-20 29-25 10Z', GOLD),
      disc(0, 21, 5, color),
      disc(0, 49, 6.5, GOLD),
    ),
  ],
  shield: (color) => [
    shape('M0-45Q18-33 38-34Q42 24 0 46Q-42 24-38-34Q-18-33 0-45Z', GOLD),
    shape('M0-34Q14-26 29-25Q30 17 0 35Q-30 17-29-25Q-14-26 0-34Z', color),
    flat(shape('M0-33V34Q-29 17-28-24Q-14-25 0-33Z', '#fff', 0.25), sparkle(0, -2, 20)),
  ],
  gem: (color) => [
    shape('M-25-32H25L44-9 0 42-44-9Z', color),
    flat(
      shape('M-24-31-42-9H-16ZM0-31-16-9H16Z', '#fff', 0.6),
      shape('M24-31 42-9H16ZM-16-9H16L0 40Z', '#fff', 0.3),
      shape('M42-9H16L0 40Z', INK, 0.25),
      sparkle(28, -28, 13),
    ),
  ],
  crown: (color) => [
    shape('M-36 24-43-20-19-2 0-34 19-2 43-20 36 24Z', GOLD),
    box(-38, 22, 76, 13, GOLD, 5),
    times(3, (at) => disc((at - 1) * 42, at === 1 ? -35 : -22, 6, '#fff')),
    shape('M0-6 9 6 0 18-9 6Z', color),
  ],
  potion: (color) => [
    box(-9, -47, 18, 14, '#b5743e', 3),
    shape('M-11-32H11V-19A32 32 0 1 1-11-19Z', '#e6f6ff'),
    flat(shape('M-26 3Q-13-4 0 3T26 3A27 27 0 1 1-26 3Z', color), disc(9, 20, 5, '#fff', 0.6)),
    box(-15, -36, 30, 8, GOLD, 4),
  ],
  flame: () => [
    shape(
      'M2-48Q8-26 24-14Q27-20 26-27Q44-2 35 22A37 33 0 0 1-35 22Q-42 0-22-20Q-21-10-15-7Q-18-32 2-48Z',
      '#ff5a2b',
    ),
    flat(shape('M1-12Q6 4 17 13A19 20 0 1 1-17 15Q-4 6 1-12Z', GOLD)),
  ],
  chest: (color) => [
    box(-41, -4, 82, 40, '#9a5226', 5),
    shape('M-41-2V-12Q-41-34-18-34H18Q41-34 41-12V-2Z', color),
    times(2, (at) => box(at * 50 - 30, -34, 10, 70, GOLD, 2)),
    box(-43, -6, 86, 8, GOLD, 3),
    box(-9, -10, 18, 23, GOLD, 5),
    disc(0, 1, 2, INK),
  ],
  coins: () => [
    stack(2, 14, 7),
    stack(-27, 28, 5),
    disc(22, 17, 24, GOLD),
    outlined('#c9700a', 2, disc(22, 17, 17, '#ffd95e') + box(16, 11, 12, 12, '#e8890c', 2)),
    flat(sparkle(34, -24, 11)),
  ],
  bow: (color) => [
    slanted(
      line('M-48 14H48', '#fff', 1.5),
      shape('M-52 16Q-38-26 0-24Q38-26 52 16Q30-14 0-12Q-30-14-52 16Z', GOLD),
      box(-2, -36, 4, 72, '#fff', 2),
      shape('M0-56 10-34H-10ZM0 26 10 36V48L0 40-10 48V36Z', color),
    ),
  ],
  staff: (color) => [
    slanted(
      box(-4, -16, 8, 72, '#8a4b2a', 4),
      shape('M-20-48Q-32-16 0-8Q32-16 20-48Q20-22 0-20Q-20-22-20-48Z', GOLD),
      disc(0, -38, 14, color),
      flat(sparkle(-3, -41, 9)),
    ),
  ],
  scroll: (color) => [
    box(-30, -34, 60, 68, '#fff2cf'),
    times(2, (at) => box(-39, at * 70 - 42, 78, 14, color, 7)),
    line('M-18-14H18M-18-2H18M-18 10H0', '#b9884a', 4),
    flat(disc(15, 14, 7, '#e5413c')),
  ],
  gift: (color) => [
    shape('M0-20Q-34-52-30-28Q-26-18 0-20Q34-52 30-28Q26-18 0-20Z', GOLD),
    box(-33, -4, 66, 46, color, 5),
    box(-39, -20, 78, 19, color, 5),
    flat(box(-37, -18, 74, 15, '#fff', 4, 0.25)),
    box(-8, -20, 16, 62, GOLD),
  ],
  ticket: (color) => {
    const outline = 'M-44-25H44V-8A8 8 0 0 0 44 8V25H-44V8A8 8 0 0 0-44-8Z';
    const front = shape(outline, GOLD) + line('M20-18V18', '#c9700a', 2) + flat(sparkle(-8, 0, 17));
    return [place(0, -10, 0.92, shape(outline, color), -24), place(0, 10, 1, front, -8)];
  },
  headset: (color) => [
    shape('M-38 4A38 42 0 0 1 38 4H28A28 32 0 0 0-28 4Z', GOLD),
    line('M34 22Q32 38 8 38', INK, 4),
    times(2, (at) => box(at * 66 - 43, -6, 20, 34, color, 9)),
    box(-8, 32, 20, 12, '#fff', 6),
  ],
};

export const emblem = (name: Emblem, color: string, ink = INK) =>
  outlined(ink, 2.4, DRAWINGS[name](color).join(''));

export const anyWeapon = (dice: Dice) => dice.pick<Emblem>(['sword', 'sword', 'staff', 'bow']);

export const anyLoot = (dice: Dice) =>
  dice.pick<Emblem>(['sword', 'shield', 'gem', 'crown', 'potion', 'chest', 'bow', 'staff', 'scroll']);

export const shadow = (x: number, y: number, width: number) => oval(x, y, width, width / 5, '#000', 0.25);
