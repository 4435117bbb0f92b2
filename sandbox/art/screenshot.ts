import { type Dice, diceFor } from '#/sandbox/art/dice';
import { anyLoot, emblem, shadow } from '#/sandbox/art/emblems';
import { hero } from '#/sandbox/art/hero';
import { PALETTES, type Palette, RARITIES } from '#/sandbox/art/palettes';
import type { Seed } from '#/sandbox/art/pictures';
import { scenery, skyline } from '#/sandbox/art/scenery';
import { box, disc, glow, label, outlined, oval, place, rays, svg, times } from '#/sandbox/art/svg';

const WIDTH = 640;
const HEIGHT = 360;
/** The app crops a screenshot to its frame, so all but the scenery keeps away from the edges. */
const INSET = 0.07;
const GOLD = 'url(#gold)';
const NAMES: [string, ...string[]] = [
  '云无月',
  '洛青衣',
  '夜归人',
  '白子墨',
  '苏挽星',
  '顾长风',
  '沈惊鸿',
  '叶知秋',
];

interface Scene {
  seed: Seed;
  dice: Dice;
  palette: Palette;
  name: string;
  power: string;
}

const panel = (x: number, y: number, width: number, height: number, color: string) =>
  outlined('#f0cf85', 1.5, box(x, y, width, height, color, 10, 0.88));

const slot = (dice: Dice, x: number, y: number) =>
  outlined('#ffffff66', 1, box(x, y, 50, 50, dice.pick(RARITIES), 7)) +
  glow(x + 25, y + 25, 24, 0.5) +
  place(x + 25, y + 25, 0.42, emblem(anyLoot(dice), dice.pick(PALETTES).accent)) +
  label(x + 47, y + 47, 10, '#fff', `+${dice.between(7, 18)}`, 'end');

const standing = (seed: Seed, x: number, y: number, scale: number) =>
  place(
    x,
    y,
    scale,
    glow(0, 24, 105, 0.65) + oval(0, 95, 62, 13, '#fff', 0.3) + shadow(0, 95, 36) + hero(seed),
  );

const field = ({ seed, dice, palette, name, power }: Scene) => [
  standing(`${seed} friend`, 160, 220, 0.8),
  standing(seed, 320, 150, 1.6),
  box(244, 316, 152, 28, palette.night, 14, 0.8),
  label(320, 336, 16, GOLD, `评分 ${power}`, 'middle'),
  box(12, 12, 176, 52, palette.night, 26, 0.7),
  disc(38, 38, 22, GOLD),
  label(38, 45, 18, palette.night, String(dice.between(60, 99)), 'middle'),
  label(68, 31, 13, '#fff', name),
  box(68, 37, 104, 7, '#ff5468', 3),
  box(68, 48, 78, 6, '#45c2ff', 3),
  outlined('#f0cf85', 2, disc(588, 52, 38, palette.night, 0.7)),
  times(6, () => disc(dice.between(566, 610), dice.between(30, 74), 3, dice.pick([palette.accent, '#fff']))),
  times(4, (at) => {
    const skill = outlined('#f0cf85', 4, disc(0, 0, 58, palette.night, 0.8));
    return place(
      458 + at * 49,
      326 - at * at * 7,
      0.38,
      skill + place(0, 0, 0.85, emblem(anyLoot(dice), palette.accent)),
    );
  }),
];

const bag = ({ seed, dice, palette, name, power }: Scene) => [
  standing(seed, 150, 140, 1.5),
  label(150, 326, 18, GOLD, `${name} · ${power}`, 'middle'),
  panel(306, 20, 316, 320, palette.night),
  label(324, 50, 17, GOLD, '背包'),
  label(604, 49, 12, '#fff', '装备　宝石　材料', 'end'),
  times(20, (at) => slot(dice, 323 + (at % 5) * 58, 64 + Math.floor(at / 5) * 58)),
  place(336, 314, 0.24, emblem('coins', '')),
  label(356, 320, 15, '#ffe08a', dice.between(200_000, 9_000_000).toLocaleString('en')),
];

const roster = ({ seed, dice, palette }: Scene) => [
  label(320, 44, 22, GOLD, `英雄图鉴 ${dice.between(48, 96)}/108`, 'middle'),
  times(5, (at) => {
    const card = [
      outlined('#f0cf85', 2, box(-56, -84, 112, 250, dice.pick(RARITIES), 10)),
      rays(0, 10, 56),
      glow(0, 10, 56, 0.7),
      place(-3, -6, 0.76, hero(at === 2 ? seed : `${seed} ${at}`)),
      box(-55, 100, 110, 65, palette.night, 9, 0.75),
      label(-48, -62, 16, GOLD, dice.pick(['SSR', 'SSR', 'UR'])),
      label(0, 126, 16, '#fff', NAMES[at] ?? '', 'middle'),
      label(0, 150, 15, GOLD, '★'.repeat(dice.between(4, 5)), 'middle'),
    ];
    return place(76 + at * 122, 156, 1, card.join(''));
  }),
];

export function screenshot(seed: Seed, page: number) {
  const player = diceFor(seed);
  const palette = player.pick(PALETTES);
  const name = player.pick(NAMES);
  const power = player.between(80_000, 990_000).toLocaleString('en');
  const dice = diceFor(`${seed} page ${page}`);
  const view = [field, bag, roster][page % 3] ?? field;
  const backdrop = scenery(dice, page < 3 ? palette : dice.pick(PALETTES), WIDTH, HEIGHT);
  const shade = view === roster ? box(0, 0, WIDTH, HEIGHT, palette.night, 0, 0.45) : '';
  const scene = view({ seed, dice, palette, name, power }).join('');
  return svg(WIDTH, HEIGHT, backdrop, shade, place(WIDTH * INSET, HEIGHT * INSET, 1 - 2 * INSET, scene));
}

/**
 * The small square copy of a screenshot, with only its hero. Browsers draw an SVG on the main thread, shape by shape.
 * So a full one would slow a scrolling list down, unlike the real service's small bitmap.
 */
export function thumbnail(seed: Seed) {
  const dice = diceFor(seed);
  const backdrop = skyline(dice, dice.pick(PALETTES), HEIGHT);
  return svg(HEIGHT, HEIGHT, backdrop, standing(seed, HEIGHT / 2, 160, 1.7));
}
