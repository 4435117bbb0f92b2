/*
 * Decides which tags, styles and addresses of the HTML are kept. `propertiesOf` comes first: it
 * merges an element's attributes with its `style`, and the functions for text style, alignment and
 * width read the result. Links and pictures are read from the bare attributes instead, so a
 * declaration in `style` cannot supply an address. A value in no accepted form is left out or
 * becomes undefined.
 */
import type { TextStyle } from 'react-native';

/** Elements that are left out with everything in them. Of any other unknown element, the text stays. */
export const DROPPED_TAGS = new Set(
  'script style head title meta link template noscript iframe object embed svg math video audio canvas input textarea select'.split(
    ' ',
  ),
);

/** The elements that start a new line, with their vertical margin. */
export const BLOCK_MARGINS = new Map<string, number>([
  ...'div section article header footer main center li dl dt dd tr figure'
    .split(' ')
    .map((tag) => [tag, 0] as const),
  ...'p ul ol blockquote pre table hr'.split(' ').map((tag) => [tag, 8] as const),
  ...'h1 h2 h3 h4 h5 h6'.split(' ').map((tag) => [tag, 12] as const),
]);

const BOLD: TextStyle = { fontWeight: 'bold' };
const ITALIC: TextStyle = { fontStyle: 'italic' };
const STRUCK: TextStyle = { textDecorationLine: 'line-through' };

const TAG_STYLES = new Map<string, TextStyle>([
  ['h1', { ...BOLD, fontSize: 20 }],
  ['h2', { ...BOLD, fontSize: 18 }],
  ['h3', { ...BOLD, fontSize: 16 }],
  ...['h4', 'h5', 'h6', 'b', 'strong', 'th'].map((tag) => [tag, BOLD] as const),
  ...['i', 'em'].map((tag) => [tag, ITALIC] as const),
  ...['s', 'del', 'strike'].map((tag) => [tag, STRUCK] as const),
  ['u', { textDecorationLine: 'underline' }],
]);

/**
 * Hex digits, `rgb()` or `rgba()`, or a single word. A value such as `url(x)` does not match.
 */
const COLOUR = /^(#[\da-f]{3,8}|rgba?\([\d\s.,%]+\)|[a-z]+)$/i;
const MIN_FONT_SIZE = 10;
const MAX_FONT_SIZE = 22;

export type Attributes = Partial<Record<string, string>>;

/** An element's attributes, overlaid with the declarations of its `style`. */
export function propertiesOf(attributes: Attributes): Attributes {
  // A declaration without a name or a value is skipped. Lower case comes first, so that `WIDTH:
  // 50% !IMPORTANT` also becomes `width` with `50%`.
  const declarations = (attributes.style ?? '').split(';').flatMap((declaration) => {
    const [name, value] = declaration.toLowerCase().split(':');
    return name && value ? [[name.trim(), value.replace('!important', '').trim()]] : [];
  });
  // The declarations come last, so a `width` in the `style` beats the `width` attribute.
  return { ...attributes, ...Object.fromEntries(declarations) };
}

export function textStyleOf(tag: string, properties: Attributes): TextStyle {
  const { color, 'font-size': size, 'font-weight': weight, 'text-decoration': decoration } = properties;
  const background = properties['background-color'];
  // A copy, because the lines below write to it. Writing to the map's own object would restyle
  // every later element with this tag.
  const style = { ...TAG_STYLES.get(tag) };

  if (color && COLOUR.test(color)) style.color = color;
  if (background && COLOUR.test(background) && !BLOCK_MARGINS.has(tag)) style.backgroundColor = background;
  // Points count as pixels, and other units are ignored: `90px` becomes 22, `8pt` becomes 10, and
  // `2em` changes nothing.
  if (size && /^\d[\d.]*p[xt]$/.test(size)) {
    style.fontSize = Math.min(Math.max(Number.parseFloat(size), MIN_FONT_SIZE), MAX_FONT_SIZE);
  }
  // "normal" is written out too, so that an element can undo the bold it inherits. 700 is bold,
  // 500 is not.
  if (weight) style.fontWeight = weight.startsWith('bold') || Number(weight) >= 600 ? 'bold' : 'normal';
  if (properties['font-style'] === 'italic') style.fontStyle = 'italic';
  if (decoration === 'underline' || decoration === 'line-through') style.textDecorationLine = decoration;
  return style;
}

export function alignOf(tag: string, properties: Attributes) {
  const align = tag === 'center' ? tag : (properties['text-align'] ?? properties.align);
  return align === 'left' || align === 'center' || align === 'right' ? align : undefined;
}

/**
 * The negated test also catches NaN, as from `auto` or a missing width. `150%` becomes `100%`, and
 * `300px` becomes 300.
 */
export function widthOf({ width = '' }: Attributes): number | `${number}%` | undefined {
  const amount = Number.parseFloat(width);
  if (!(amount > 0)) return undefined;
  return width.endsWith('%') ? `${Math.min(amount, 100)}%` : amount;
}

export function linkOf({ href }: Attributes) {
  // Browsers skip blanks and control characters inside a scheme.
  const runsCode = /^(javascript|vbscript|data|file|content|blob):/i.test(href?.replace(/[^!-~]/g, '') ?? '');
  return runsCode ? undefined : href?.trim() || undefined;
}

/**
 * Relative addresses and other schemes, such as `file:`, give undefined, and the parser then
 * leaves the picture out.
 */
export function pictureOf({ src = '' }: Attributes) {
  return /^(https?:\/\/|\/\/|data:image\/)/i.test(src.trim()) ? src.trim() : undefined;
}
