import { box, disc, glow, gradient, label, line, place, shape, svg } from '#/sandbox/art/svg';

/** The background of Home's header. Its top and bottom are cropped, so only the middle is decorated. */
export const backdrop = () =>
  svg(
    750,
    760,
    gradient('back', '#ffc48f', '#ffd9b3', '#ffeedd'),
    box(0, 0, 750, 760, 'url(#back)'),
    glow(130, 250, 330, 0.55),
    disc(690, 170, 210, '#ff9a4d', 0.16),
    disc(690, 170, 130, '#ff9a4d', 0.12),
    disc(30, 600, 170, '#fff', 0.22),
  );

/** The app's icon, on the grid of 1024 that assets/app/mark.svg uses. */
const APP_ICON = [
  gradient('brand', '#ffa40d', '#ff650d'),
  box(0, 0, 1024, 1024, 'url(#brand)', 292),
  shape('M752 372 566 776q-12 26-40 26h-46l150-446q8-24 34-24h62q42 0 26 40Z', '#ffe3b8'),
  shape('M262 332h104q26 0 36 24l156 402q14 44-30 44h-58q-28 0-40-26L238 372q-16-40 24-40Z', '#fff'),
  shape('m512 176 78 88-78 132-78-132Z', '#fff'),
  shape('m512 176 78 88-78 132Z', '#ffe3b8'),
].join('');

/** The name and the slogan in Home's top bar, without a background. */
export const masthead = () =>
  svg(
    750,
    96,
    place(32, 21, 52 / 1024, APP_ICON),
    label(94, 62, 42, '#3d1a05', 'Velmora'),
    line('M286 32v32', '#3d1a0544', 2),
    `<g font-weight="500">${label(302, 58, 24, '#7a4218', '游戏交易 · 全程担保')}</g>`,
  );

/** What the robot shows beside its picture, on the orange band of its chat. */
export const nameplate = (name: string, motto: string) =>
  svg(
    600,
    120,
    label(0, 54, 32, '#fff', name),
    `<g font-weight="400">${label(0, 94, 24, '#fff', motto)}</g>`,
  );

/** On a grid of 24: the outline, and the detail in the accent colour. */
const SIGNS = {
  star: ['M12 3l2.8 5.7 6.2.9-4.5 4.4 1 6.2-5.5-2.9-5.5 2.9 1-6.2L3 9.6l6.2-.9z', 'M10 13q2 2 4 0'],
  person: ['M12 3a4 4 0 1 0 0 8 4 4 0 0 0 0-8M4 21v-1a6 6 0 0 1 6-6h4a6 6 0 0 1 6 6v1z', 'M10 17.5h4'],
  tag: ['M3 4h8.5l9.5 9.5-7.5 7.5L3 11.5z', 'M7.5 8h.1M10.5 14l4-4'],
  bag: ['M5 6h14l1.5 15h-17z', 'M9 10V6a3 3 0 0 1 6 0v4'],
  card: ['M3 5h18v14H3z', 'M7 10h10M7 14.5h4'],
  ticket: ['M3 5h18v4a3 3 0 0 0 0 6v4H3v-4a3 3 0 0 0 0-6z', 'M9.5 10h5M9.5 14h5'],
  gift: ['M3 8h18v4H3zM5 12v9h14v-9', 'M12 8v13M12 8C7 8 6 3 9 3q3 0 3 5 0-5 3-5c3 0 2 5-3 5'],
  cup: ['M7 3h10v7a5 5 0 0 1-10 0zM7 5H3q0 6 4 6M17 5h4q0 6-4 6M12 15v6M8 21h8', 'M12 6.5v4'],
  coin: ['M12 3a9 9 0 1 0 0 18 9 9 0 0 0 0-18', 'M12 8l4 4-4 4-4-4z'],
  chart: ['M3 4h18v16H3z', 'M7 15l3.5-4 3 2.5L17 9'],
  shop: ['M5 4h14l2 6q-3 3-6 0-3 3-6 0-3 3-6 0zM5 12v9h14v-9', 'M9.5 16.5h5'],
  bolt: ['M4 3h16v18H4z', 'M13 7l-4 5h6l-4 5'],
  cycle: ['M12 3a9 9 0 1 0 0 18 9 9 0 0 0 0-18', 'M8 10.5h8L13.5 8M16 13.5H8l2.5 2.5'],
  calculator: ['M5 3h14v18H5z', 'M9 7.5h6M9 12.5h.1M15 12.5h.1M9 16.5h.1M15 16.5h.1'],
  list: ['M5 3h10l4 4v14H5z', 'M9 11h6M9 15.5h4'],
  bell: ['M4 17.5l2-3V9a6 6 0 0 1 12 0v5.5l2 3z', 'M10 21h4'],
  help: ['M12 3a9 9 0 1 0 0 18 9 9 0 0 0 0-18', 'M9.5 9.5a2.5 2.5 0 1 1 2.5 2.5v1.5M12 16.5v.1'],
  chat: ['M3 4h18v13h-9l-5 4v-4H3z', 'M8.5 10q3.5 3.5 7 0'],
  shield: ['M12 3l8 3v6q0 6-8 9-8-3-8-9V6z', 'M8.5 11.5l2.5 2.5 4.5-4.5'],
} as const;

export type Sign = keyof typeof SIGNS;

export function sign(name: Sign) {
  const [outline, detail] = SIGNS[name];
  const strokes = line(outline, '#2b2b33', 1.5) + line(detail, '#f57b1b', 1.7);
  return svg(96, 96, place(0, 0, 4, `${shape(outline, '#fff')}<g stroke-linejoin="round">${strokes}</g>`));
}
