const FONTS = "'PingFang SC','Noto Sans CJK SC','Microsoft YaHei',sans-serif";

export const times = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join('');

export const place = (x: number, y: number, scale: number, body: string, turn = 0) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale})">${body}</g>`;

export const shape = (outline: string, fill: string, opacity = 1) =>
  `<path d="${outline}" fill="${fill}" opacity="${opacity}"/>`;

export const line = (outline: string, color: string, width: number) =>
  `<path d="${outline}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round"/>`;

export const disc = (x: number, y: number, radius: number, fill: string, opacity = 1) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}" opacity="${opacity}"/>`;

export const oval = (x: number, y: number, rx: number, ry: number, fill: string, opacity = 1) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}" opacity="${opacity}"/>`;

export const box = (x: number, y: number, w: number, h: number, fill: string, radius = 0, opacity = 1) =>
  `<rect x="${x}" y="${y}" width="${w}" height="${h}" rx="${radius}" fill="${fill}" opacity="${opacity}"/>`;

export const outlined = (color: string, width: number, body: string) =>
  `<g stroke="${color}" stroke-width="${width}" stroke-linejoin="round">${body}</g>`;

/** Text comes from the address, so it is escaped. */
export function label(x: number, y: number, size: number, fill: string, text: string, anchor = 'start') {
  const safe = text.replace(/[<>&]/g, (char) => `&#${char.charCodeAt(0)};`);
  return `<text x="${x}" y="${y}" font-size="${size}" fill="${fill}" text-anchor="${anchor}">${safe}</text>`;
}

/** A vertical gradient, used as the fill `url(#id)`. */
export function gradient(id: string, ...colors: string[]) {
  const stops = colors.map(
    (color, at) => `<stop offset="${at / (colors.length - 1)}" stop-color="${color}"/>`,
  );
  return `<linearGradient id="${id}" x2="0" y2="1">${stops.join('')}</linearGradient>`;
}

export const glow = (x: number, y: number, radius: number, opacity = 1) =>
  disc(x, y, radius, 'url(#glow)', opacity);

export const sparkle = (x: number, y: number, size: number) =>
  place(x, y, size / 10, shape('M0-10Q1-1 10 0Q1 1 0 10Q-1 1-10 0Q-1-1 0-10', '#fff', 0.9));

export const rays = (x: number, y: number, reach: number) =>
  times(12, (index) => place(x, y, reach / 100, shape('M0 0-12-100H12Z', '#fff', 0.09), index * 30 + 8));

const SHARED_PAINTS = [
  gradient('gold', '#fff3b0', '#ffc93c', '#e8890c'),
  gradient('steel', '#fff', '#cfe0f5', '#8fa6c9'),
  gradient('title', '#fff', '#fff', '#ffe08a'),
  '<radialGradient id="glow"><stop stop-color="#fff"/>',
  '<stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient>',
].join('');

export const svg = (width: number, height: number, ...layers: string[]) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"` +
  ` font-family="${FONTS}" font-weight="900"><defs>${SHARED_PAINTS}</defs>${layers.join('')}</svg>`;
