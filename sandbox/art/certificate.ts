import { box, label, line, place, svg } from '#/sandbox/art/svg';

const GOLD = '#C9A15A';
const SEAL = '#D9382E';

const ring = (radius: number, width: number) =>
  `<circle r="${radius}" fill="none" stroke="${SEAL}" stroke-width="${width}"/>`;

/** A trade certificate that lists these facts. */
export const certificatePicture = (facts: [name: string, value: string][]) =>
  svg(
    750,
    1060,
    box(0, 0, 750, 1060, '#FFFCF5'),
    line('M30 30H720V1030H30Z', GOLD, 6),
    line('M46 46H704V1014H46Z', GOLD, 1.5),
    label(375, 170, 60, '#3A2A12', '交易证明', 'middle'),
    label(375, 222, 22, GOLD, '兹证明以下交易已在 Velmora 平台完成', 'middle'),
    ...facts.map(([name, value], row) => {
      const y = 330 + row * 76;
      return (
        label(90, y, 24, '#8A7A5C', name) +
        label(220, y, 24, '#2B2113', value) +
        line(`M90 ${y + 26}H660`, '#EADFC8', 1)
      );
    }),
    place(
      560,
      880,
      1,
      ring(86, 5) +
        ring(76, 1.5) +
        label(0, -6, 28, SEAL, 'Velmora', 'middle') +
        label(0, 32, 22, SEAL, '沙盒样张', 'middle'),
      -12,
    ),
  );
