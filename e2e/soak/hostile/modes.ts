import type { Shape } from '#/e2e/soak/hostile/shapes';

/** One way in which the services turn hostile. */
export interface Mode {
  /** Replaces a text that users read. */
  text?(text: string): string;
  /** Replaces the address of a picture or a page. */
  address?: string;
  /** Whether an optional field of this shape comes as null. */
  isNulled?(shape: Shape): boolean;
  /** Skips a stop with steps if its route has one without: the steps would find little to press. */
  skipsSteps?: boolean;
}

/** Separates a text from what a mode has added, so that a stop's steps still find their buttons. */
export const SEAM = '※';

/** What any of the scripts below prints, in whichever frame it runs. */
export const ALARM = 'hostile script ran';
const SCRIPT = `console.log('${ALARM}')`;

/** Every planted element has this class, by which it is found if it comes alive. */
export const PLANTED = 'planted';

const MARKUP = [
  `"'></textarea></title></script>`,
  `<img class=${PLANTED} src=x: onerror="${SCRIPT}">`,
  `<svg class=${PLANTED} onload="${SCRIPT}"></svg>`,
  `<script class=${PLANTED}>${SCRIPT}</script>`,
  `<iframe class=${PLANTED} srcdoc="<script>${SCRIPT}</script>"></iframe>`,
  `<a class=${PLANTED} href="javascript:${SCRIPT}">点我</a>`,
  `<style class=${PLANTED}>*{display:none}</style>`,
  // Unclosed tags, and characters that break a regular expression or an address made from the text.
  '<b><table>$&([*\\%E0&#x110000;',
].join('');

/** A long text that can wrap anywhere, and one that can't wrap at all. */
const FILLER = `${'这段文字长得超出了所有人的预料'.repeat(12)}${'W'.repeat(120)}`;

const holdsOptionals = ({ fields, entry }: Shape): boolean =>
  [...fields.values()].some(({ isOptional }) => isOptional) || (entry !== undefined && holdsOptionals(entry));

/** The markup comes first, or a screen that cuts its texts short would leave it out. */
export const poisoned = (text: string) => text + SEAM + MARKUP + FILLER;

export const MODES: Record<string, Mode> = {
  'markup and length': { text: poisoned, address: `javascript:${SCRIPT}` },
  null: { isNulled: () => true, skipsSteps: true },
  // With all its rows null, a page would draw none. So this mode keeps what holds further optional fields.
  'null-within': { isNulled: (shape) => !holdsOptionals(shape) },
};
