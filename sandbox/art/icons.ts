import { diceFor } from '#/sandbox/art/dice';
import { anyLoot, emblem, shadow } from '#/sandbox/art/emblems';
import { hero } from '#/sandbox/art/hero';
import { PALETTES, type Palette } from '#/sandbox/art/palettes';
import type { Emblem, Seed } from '#/sandbox/art/pictures';
import { scenery, stars } from '#/sandbox/art/scenery';
import { box, disc, glow, gradient, label, outlined, place, rays, shape, svg } from '#/sandbox/art/svg';

const SIZE = 200;

const radiant = ({ night, deep, mid }: Palette) =>
  gradient('back', night, deep, mid) + box(0, 0, SIZE, SIZE, 'url(#back)') + rays(100, 96, 160);

export function gameIcon(seed: Seed, name: string) {
  const dice = diceFor(`${seed} ${name}`);
  const palette = dice.pick(PALETTES);
  const portrait = place(dice.between(92, 108), 88, 1.6, hero(name), dice.between(-7, 7));
  const crest = place(100, 80, 1.35, emblem(anyLoot(dice), palette.accent));
  // A long name loses its subtitle, as on a real icon.
  const title = name.length > 6 ? name.replace(/[：之].*/, '').slice(0, 6) : name;
  const lettering = (fill: string) =>
    label(100, 184, Math.min(40, 180 / title.length), fill, title, 'middle');
  return svg(
    SIZE,
    SIZE,
    dice.pick([scenery(dice, palette, SIZE, SIZE), radiant(palette)]),
    glow(100, 84, 96, 0.7),
    dice.pick([portrait, portrait, crest]),
    shape('M0 152Q100 130 200 152V200H0Z', palette.night, 0.82),
    outlined(palette.night, 7, lettering(palette.night)),
    lettering('url(#title)'),
  );
}

export function item(seed: Seed, name?: Emblem | null) {
  const dice = diceFor(seed);
  const palette = dice.pick(PALETTES);
  const thing = place(100, 99, 1.15, emblem(name ?? anyLoot(dice), palette.accent));
  return svg(
    SIZE,
    SIZE,
    radiant(palette),
    glow(100, 96, 92, 0.8),
    stars(dice, SIZE, SIZE, 9),
    shadow(100, 168, 44),
    thing,
  );
}

export function avatar(seed: Seed) {
  const { mid, light } = diceFor(seed).pick(PALETTES);
  const back = gradient('back', light, mid) + box(0, 0, SIZE, SIZE, 'url(#back)');
  return svg(SIZE, SIZE, back, place(100, 112, 1.85, hero(seed)));
}

export function menuIcon(seed: Seed, name: Emblem) {
  const { deep, mid, light, accent } = diceFor(seed).pick(PALETTES);
  const tile = gradient('back', light, mid, mid) + box(6, 6, 188, 188, 'url(#back)', 64);
  return svg(SIZE, SIZE, tile, glow(100, 100, 84, 0.6), place(100, 100, 1.3, emblem(name, accent, deep)));
}

export function bankLogo(seed: Seed, name: string) {
  const dice = diceFor(seed);
  // The app's own pictures of Alipay are blue.
  const deep = name === '支付宝' ? '#1677ff' : dice.pick(PALETTES).deep;
  const mark = dice.pick([
    disc(100, 100, 72, 'none'),
    place(100, 100, 1, box(-60, -60, 120, 120, 'none', 22), 45),
  ]);
  const initial = label(100, 128, 78, '#fff', name.slice(0, 1), 'middle');
  return svg(SIZE, SIZE, disc(100, 100, 98, deep), outlined('#fff', 8, mark), initial);
}

export const emoji = (glyph: string) => svg(64, 64, label(32, 51, 50, '#f57b1b', glyph, 'middle'));
