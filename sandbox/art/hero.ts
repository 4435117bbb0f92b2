import { diceFor } from '#/sandbox/art/dice';
import { anyWeapon, emblem } from '#/sandbox/art/emblems';
import type { Seed } from '#/sandbox/art/pictures';
import { box, disc, line, outlined, oval, place, shape, times } from '#/sandbox/art/svg';

const INK = '#2a1638';
const GOLD = 'url(#gold)';

const mirrored = (half: string) => `${half}<g transform="scale(-1 1)">${half}</g>`;

const BACK_HAIR: [string, ...string[]] = [
  'M0-40Q-40-40-38 4Q-38 36-46 58Q-22 62 0 40Z',
  'M-22-30Q-60-44-58 4Q-58 30-46 48Q-32 20-32-6Z',
  'M0-38-16-50-20-36-40-40-35-24-50-14-37-4-42 14-24 18Z',
  'M0-40Q-42-40-38 8Q-36 28-20 28Z',
];

const FRINGES: [string, ...string[]] = [
  'M-33 10Q-40-38 0-38Q40-38 33 10L25-10 18-2 10-16 0 0-8-16-18-2-25-10Z',
  'M-33 14Q-40-38 0-38Q40-38 33 14Q26-6 8-20Q0-4-25-4Z',
  'M-33 16Q-40-38 0-38Q40-38 33 16Q26-12 0-19Q-26-12-33 16Z',
];

const HEADWEAR: [(color: string) => string, ...((color: string) => string)[]] = [
  (color) => place(0, -44, 0.42, emblem('crown', color)),
  () => mirrored(shape('M-14-34Q-30-42-30-62Q-46-40-28-24Z', GOLD)),
  (color) => mirrored(shape('M-10-36-32-56-34-22Z', color)),
  (color) => shape('M-26-30Q-8-62 24-68Q16-50 26-30Z', color) + oval(0, -29, 46, 8, color),
  (color) =>
    mirrored(shape('M-30-12-54-38-34-32-26-20Z', 'url(#steel)')) + shape('M0-34 6-25 0-16-6-25Z', color),
  (color) => box(-24, -49, 48, 4, GOLD, 2) + box(-8, -54, 16, 18, color, 5),
];

/** A big-headed adventurer. The face is at the origin and the feet stand at 96. */
export function hero(seed: Seed) {
  const dice = diceFor(`hero ${seed}`);
  const hair = dice.pick([
    '#f3f0ff',
    '#3a3159',
    '#ff8fb8',
    '#ffd25e',
    '#5cc8ff',
    '#e0483e',
    '#8a5a3c',
    '#a583ff',
  ]);
  const cloth = dice.pick(['#e23b4e', '#2f6fe4', '#7a45d9', '#12a58a', '#f08a1c', '#39406b']);
  const iris = dice.pick(['#22b8f0', '#f0485e', '#35c98a', '#a66bff', '#ffae1f']);
  const skin = dice.pick(['#ffe6d4', '#ffdcc2', '#f5c9a6']);

  const body = [
    mirrored(shape('M0 28H-18Q-44 52-50 88Q-24 82 0 88Z', cloth)),
    mirrored(shape(dice.pick(BACK_HAIR), hair)),
    mirrored(box(-16, 74, 13, 22, '#3b2d52', 5)),
    shape('M-17 26H17L25 80Q0 88-25 80Z', '#f7f3ff'),
    shape('M-17 26 0 46 17 26 19 56 8 60 10 84H-10L-8 60-19 56Z', cloth),
    box(-20, 55, 40, 7, GOLD, 3),
    disc(0, 58, 5, iris),
    mirrored(shape('M-18 32-35 54-27 62-16 48Z', cloth) + shape('M-12 28Q-30 22-34 42Q-18 44-12 28Z', GOLD)),
    place(50, 36, 0.72, emblem(anyWeapon(dice), iris), -6),
    mirrored(disc(-32, 59, 6, skin)),
    oval(0, 1, 31, 29, skin),
  ];
  const eye = [
    oval(-13, 8, 6.2, 7.8, INK),
    oval(-13, 10.5, 4.4, 4.6, iris),
    line('M-21 3Q-14-2-7 2', INK, 2.4),
    oval(-21, 18, 5, 2.6, '#ff7d8c', 0.5),
  ];
  return [
    outlined(INK, 1.8, body.join('')),
    mirrored(eye.join('')),
    times(2, (at) => disc(at * 26 - 15, 5, 2.3, '#fff')),
    dice.pick([line('M-4 20Q0 23 4 20', INK, 1.6), shape('M-4 19H4Q0 28-4 19', '#d9485f')]),
    outlined(INK, 1.8, shape(dice.pick(FRINGES), hair)),
    shape('M-22-22Q-12-33 4-31Q-10-29-22-22', '#fff', 0.7),
    outlined(INK, 1.8, dice.pick(HEADWEAR)(cloth)),
  ].join('');
}
