import Svg, { Circle, Ellipse, Path, Rect } from 'react-native-svg';

const MARKS = {
  waiting: { colour: '#FFA40D', path: 'M122 76v11l7 5' },
  refused: { colour: '#FF5C3C', path: 'm115 81 14 14m0-14-14 14' },
  passed: { colour: '#15CE9A', path: 'm113 88 6 6 12-12' },
};

export type AuditResult = keyof typeof MARKS;

/** An application on a clipboard, with a mark for its result. */
export function AuditArt({ result }: { result: AuditResult }) {
  const { colour, path } = MARKS[result];
  return (
    <Svg aria-hidden width={168} height={126} viewBox="0 0 168 126">
      <Circle cx={84} cy={62} r={54} fill="#FFF4EC" />
      <Ellipse cx={84} cy={114} rx={54} ry={5} fill="#E9EBF1" />
      <Rect x={48} y={20} width={72} height={90} rx={9} fill="#F9A85D" />
      <Rect x={54} y={30} width={60} height={74} rx={5} fill="#FFFFFF" />
      <Path d="M70 15h28a4 4 0 0 1 4 4v9a4 4 0 0 1-4 4H70a4 4 0 0 1-4-4v-9a4 4 0 0 1 4-4Z" fill="#D9772A" />
      <Circle cx={84} cy={23} r={3} fill="#FFE4C7" />
      <Circle cx={69} cy={48} r={7} fill="#FFD9B3" />
      <Path
        d="M82 45h24M82 52h15M62 66h44M62 75h36M62 84h40M62 93h28"
        stroke="#E9EBF1"
        strokeWidth={4}
        strokeLinecap="round"
      />
      <Circle cx={122} cy={88} r={20} fill="#FFFFFF" />
      <Circle cx={122} cy={88} r={16} fill={colour} />
      <Path
        d={path}
        fill="none"
        stroke="#FFFFFF"
        strokeWidth={3.6}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
      <Path d="m138 22 2.3 6.2 6.2 2.3-6.2 2.3L138 39l-2.3-6.2-6.2-2.3 6.2-2.3Z" fill="#FFA40D" />
      <Circle cx={28} cy={84} r={3} fill="none" stroke="#FFC58F" strokeWidth={1.5} />
    </Svg>
  );
}
