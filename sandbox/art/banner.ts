import { diceFor } from '#/sandbox/art/dice';
import { emblem } from '#/sandbox/art/emblems';
import { hero } from '#/sandbox/art/hero';
import { PALETTES } from '#/sandbox/art/palettes';
import type { Emblem, Seed } from '#/sandbox/art/pictures';
import { scenery, stars } from '#/sandbox/art/scenery';
import { box, glow, label, outlined, place, rays, svg } from '#/sandbox/art/svg';

/** Narrow phones crop a slide at both sides, to a width of at least this many times its height. */
const NARROWEST_SLIDE = 2.88;

export function banner(seed: Seed, headline: string, subline: string, width: number, height: number) {
  const dice = diceFor(seed);
  const palette = dice.pick(PALETTES);
  const upright = height > width * 0.8;
  const strip = width > height * 4;
  const stage = strip ? width : Math.min(width, height * NARROWEST_SLIDE);
  const wing = (width - stage) / 2;

  // An upright poster has its words above the figure; every other shape has them beside it.
  const figure = upright
    ? { x: width / 2, y: height * 0.6, scale: Math.min(width / 210, height / 290) }
    : { x: wing + stage * 0.8, y: height * 0.46, scale: Math.min(height / (strip ? 120 : 150), stage / 360) };
  const room = stage * (upright ? 0.84 : 0.55);
  const size = Math.min(room / Math.max(headline.length, 4), height * (strip ? 0.34 : 0.24));
  const small = Math.min(size * 0.46, room / (subline.length + 2));
  const x = upright ? width / 2 : wing + stage * 0.06;
  const y = upright ? height * 0.2 : height / 2 + size * (subline ? -0.05 : 0.35);
  const anchor = upright ? 'middle' : 'start';
  const pill = small * (subline.length + 1.6);
  const pillX = upright ? x - pill / 2 : x;

  const prize = (left: number, top: number, turn: number) =>
    place(
      left,
      top,
      0.36,
      emblem(dice.pick<Emblem>(['coins', 'gem', 'gift', 'chest']), palette.accent),
      turn,
    );
  const company =
    rays(0, 10, 220) + glow(0, 10, 100, 0.7) + hero(seed) + prize(-66, 44, -14) + prize(62, -34, 14);

  return svg(
    width,
    height,
    scenery(dice, palette, width, height),
    box(0, 0, width, height, palette.deep, 0, 0.4),
    stars(dice, width, height, 10),
    place(figure.x, figure.y, figure.scale, company),
    outlined(palette.night, size / 6, label(x, y + size / 20, size, palette.night, headline, anchor)),
    label(x, y, size, 'url(#title)', headline, anchor),
    subline && box(pillX, y + size * 0.36, pill, small * 1.8, 'url(#gold)', small * 0.9),
    subline && label(pillX + pill / 2, y + size * 0.36 + small * 1.27, small, '#5a2300', subline, 'middle'),
  );
}
