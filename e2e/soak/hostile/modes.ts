import type { Shape } from '#/e2e/soak/hostile/shapes';

/** One way in which the services turn hostile. */
export interface Mode {
  /** Stands in for a text meant for people. */
  text?(text: string): string;
  /** Stands in for the address of a picture or a page. */
  address?: string;
  /** Whether an optional field of this shape comes as null. */
  isNulled?(shape: Shape): boolean;
  /** Leaves out the stops that have steps, which would find little to press, where their route has another. */
  skipsSteps?: boolean;
}

/** Parts a text from what a mode has added, so that a stop's steps still find their way. */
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
  // Left open, and fatal to whoever makes a pattern or an address of it.
  '<b><table>$&([*\\%E0&#x110000;',
].join('');

/** Some of it breaks anywhere, and some of it nowhere. */
const FILLER = `${'这段文字长得超出了所有人的预料'.repeat(12)}${'W'.repeat(120)}`;

const holdsOptionals = ({ fields, entry }: Shape): boolean =>
  [...fields.values()].some(({ isOptional }) => isOptional) || (entry !== undefined && holdsOptionals(entry));

/** The markup comes first, or a screen that shortens its texts would never meet it. */
export const poisoned = (text: string) => text + SEAM + MARKUP + FILLER;

export const MODES: Record<string, Mode> = {
  'markup and length': { text: poisoned, address: `javascript:${SCRIPT}` },
  null: { isNulled: () => true, skipsSteps: true },
  // A page whose rows are null has no row to stumble over, so this one spares what holds further optional fields.
  'null-within': { isNulled: (shape) => !holdsOptionals(shape) },
};
