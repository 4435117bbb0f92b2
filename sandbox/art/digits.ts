import { deflateSync } from 'node:zlib';
import { diceFor } from '#/sandbox/art/dice';

const WIDTH = 200;
const HEIGHT = 80;
const PAPER = [244, 241, 232];
const INKS: [number[], ...number[][]] = [
  [196, 72, 40],
  [38, 98, 176],
  [40, 128, 88],
  [120, 70, 160],
];

/** Each digit as one stroke through points of a grid, 4 wide and 8 high. "42" is the point x = 4, y = 2. */
const STROKES = [
  '10 30 42 46 38 18 06 02 10',
  '12 20 28',
  '01 10 30 41 43 08 48',
  '00 40 23 44 47 38 18 07',
  '38 30 06 46',
  '40 00 03 33 44 47 38 08',
  '30 12 05 07 18 38 47 45 34 14',
  '00 40 18',
  '10 30 41 43 05 07 18 38 47 45 03 01 10',
  '34 14 03 01 10 30 41 43 36 18',
];

function crc32(bytes: Buffer) {
  let crc = ~0;
  for (const byte of bytes) {
    crc ^= byte;
    for (let bit = 0; bit < 8; bit++) crc = (crc >>> 1) ^ (crc & 1 ? 0xedb88320 : 0);
  }
  return ~crc >>> 0;
}

function uint32(value: number) {
  const bytes = Buffer.alloc(4);
  bytes.writeUInt32BE(value);
  return bytes;
}

function chunk(type: string, data: Buffer) {
  const body = Buffer.concat([Buffer.from(type), data]);
  return Buffer.concat([uint32(data.length), body, uint32(crc32(body))]);
}

function png(rows: Buffer[]) {
  const eightBitRgb = Buffer.from([8, 2, 0, 0, 0]);
  const unfiltered = rows.flatMap((row) => [Buffer.alloc(1), row]);
  return Buffer.concat([
    Buffer.from('89504e470d0a1a0a', 'hex'),
    chunk('IHDR', Buffer.concat([uint32(WIDTH), uint32(HEIGHT), eightBitRgb])),
    chunk('IDAT', deflateSync(Buffer.concat(unfiltered))),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}

/** A PNG picture of four slanted digits among specks, in base64. */
export function digitsPicture(code: string) {
  const dice = diceFor(code);
  const rows = Array.from({ length: HEIGHT }, () => Buffer.alloc(WIDTH * 3, Buffer.from(PAPER)));

  function dot(x: number, y: number, size: number, ink: number[]) {
    for (let down = 0; down < size; down++) {
      for (let across = 0; across < size; across++) {
        rows[Math.round(y) + down]?.set(ink, (Math.round(x) + across) * 3);
      }
    }
  }

  for (let speck = 0; speck < 90; speck++) {
    dot(dice.between(0, WIDTH - 2), dice.between(0, HEIGHT - 2), 2, dice.pick(INKS));
  }
  for (const [place, digit] of [...code].entries()) {
    const [ink, slant, top] = [dice.pick(INKS), dice.between(-8, 8) / 10, dice.between(10, 24)];
    const points = (STROKES[Number(digit)] ?? '').split(' ').map(([x, y]) => ({
      x: 22 + place * 43 + Number(x) * 5.5 + (Number(y) - 4) * slant,
      y: top + Number(y) * 5.5,
    }));
    for (const [index, to] of points.entries()) {
      const from = points[index - 1] ?? to;
      for (let step = 0; step <= 1; step += 0.02) {
        dot(from.x + (to.x - from.x) * step, from.y + (to.y - from.y) * step, 4, ink);
      }
    }
  }
  return png(rows).toString('base64');
}
