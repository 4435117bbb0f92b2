import { diceFor } from '#/sandbox/art/dice';

const SIDE = 29;
const EYE = 7;
const FAR = SIDE - EYE;

const eye = (x: number, y: number) =>
  `<path fill="#fff" d="M${x - 1} ${y - 1}h9v9h-9z"/>` +
  `<path fill-rule="evenodd" d="M${x} ${y}h7v7h-7zm1 1v5h5v-5zm1 1h3v3h-3z"/>`;

/** Looks like a QR code, says that it is a stand-in, and encodes nothing. */
export function qrCode(seed: string) {
  const dice = diceFor(seed);
  const cells = Array.from({ length: SIDE * SIDE }, (_, index) =>
    dice.between(0, 1) ? `M${index % SIDE} ${Math.floor(index / SIDE)}h1v1h-1z` : '',
  );
  return `<svg xmlns="http://www.w3.org/2000/svg" width="310" height="310" viewBox="-1 -1 31 31" fill="#111">
    <path fill="#fff" d="M-1-1h31v31H-1z"/><path d="${cells.join('')}"/>${eye(0, 0)}${eye(FAR, 0)}${eye(0, FAR)}
    <rect x="10" y="11.5" width="9" height="6" rx="1.2" fill="#09b95b" stroke="#fff"/>
    <text x="14.5" y="15.5" font-size="2.8" font-family="sans-serif" text-anchor="middle" fill="#fff">沙盒</text>
  </svg>`;
}
