const PICTURE_HOST = 'img.velmora.test';

export type Seed = string | number;

export type Emblem =
  | 'sword'
  | 'shield'
  | 'gem'
  | 'crown'
  | 'potion'
  | 'flame'
  | 'chest'
  | 'coins'
  | 'bow'
  | 'staff'
  | 'scroll'
  | 'gift'
  | 'ticket'
  | 'headset';

/** Everything a picture depends on. It travels in the address, so no picture is ever stored. */
export type Recipe =
  | [kind: 'gameIcon', seed: Seed, name: string]
  | [kind: 'screenshot', seed: Seed, page: number]
  | [kind: 'item', seed: Seed, emblem?: Emblem | null]
  | [kind: 'avatar', seed: Seed]
  | [kind: 'banner', seed: Seed, headline: string, subline: string, width: number, height: number]
  | [kind: 'menuIcon', seed: Seed, emblem: Emblem]
  | [kind: 'sign', name: string]
  | [kind: 'backdrop' | 'masthead']
  | [kind: 'nameplate', name: string, motto: string]
  | [kind: 'bankLogo', seed: Seed, name: string]
  | [kind: 'emoji', seed: Seed, glyph: string];

const address = (...recipe: Recipe) =>
  `//${PICTURE_HOST}/art/${Buffer.from(JSON.stringify(recipe)).toString('hex')}.svg`;

/** Addresses of generated pictures, without a scheme as at the services. The same arguments return the same picture. */
export const pictures = {
  gameIcon: (seed: Seed, name: string) => address('gameIcon', seed, name),
  /** All pages of a seed show the same hero: in the field, the bag and the roster in turn. */
  screenshot: (seed: Seed, page = 0) => address('screenshot', seed, page),
  screenshots: (seed: Seed, count: number) =>
    Array.from({ length: count }, (_, page) => address('screenshot', seed, page)),
  /** A random piece of equipment, or the thing that `emblem` names ('coins', 'ticket', 'gift'). */
  item: (seed: Seed, emblem?: Emblem) => address('item', seed, emblem),
  avatar: (seed: Seed) => address('avatar', seed),
  /** The layout follows the size: a slide, a strip, a tile or an upright poster. */
  banner: (seed: Seed, headline: string, subline = '', { width, height } = { width: 710, height: 260 }) =>
    address('banner', seed, headline, subline, width, height),
  menuIcon: (seed: Seed, emblem: Emblem) => address('menuIcon', seed, emblem),
  /** A line icon. */
  sign: (name: string) => address('sign', name),
  backdrop: address('backdrop'),
  masthead: address('masthead'),
  /** A name over a motto, in white and without a background. */
  nameplate: (name: string, motto: string) => address('nameplate', name, motto),
  bankLogo: (name: string) => address('bankLogo', name, name),
  emoji: (glyph: string) => address('emoji', 0, glyph),
  /** Under 100 bytes, which the app takes for a broken download. */
  tiny: `//${PICTURE_HOST}/art/tiny.svg`,
  video: `//${PICTURE_HOST}/art/clip.mp4`,
};
