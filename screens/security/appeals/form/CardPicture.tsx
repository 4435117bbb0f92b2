import Svg, { Circle, G, Path, Rect } from 'react-native-svg';

interface CardPictureProps {
  shows: 'portrait' | 'emblem' | 'held';
  width: number;
}

const GROUND = '#E6EEFB';
const LINE = '#B9CCEC';
const FIGURE = '#8FAEDD';

const lines = (x: number, widths: readonly number[]) =>
  widths.map((width, index) => (
    <Rect key={index} x={x} y={22 + index * 11} width={width} height={4} rx={2} fill={LINE} />
  ));

const SIDES = {
  portrait: (
    <>
      {lines(14, [34, 26, 44, 38])}
      <Circle cx={92} cy={31} r={9} fill={FIGURE} />
      <Path d="M75 60c0-11 7-17 17-17s17 6 17 17Z" fill={FIGURE} />
    </>
  ),
  emblem: (
    <>
      <Circle cx={28} cy={28} r={13} fill="#F7B7A3" />
      <Path d="m28 19 2.6 5.6 6.1.7-4.5 4.2 1.2 6-5.4-3-5.4 3 1.2-6-4.5-4.2 6.1-.7Z" fill="#F0704A" />
      <Rect x={50} y={20} width={54} height={5} rx={2.5} fill={LINE} />
      <Rect x={50} y={31} width={40} height={5} rx={2.5} fill={LINE} />
      <Rect x={34} y={56} width={70} height={4} rx={2} fill={LINE} />
    </>
  ),
  held: (
    <>
      <Circle cx={60} cy={24} r={12} fill={FIGURE} />
      <Path d="M32 74c0-22 11-33 28-33s28 11 28 33Z" fill={FIGURE} />
      <G transform="translate(42 47)">
        <Rect width={36} height={23} rx={3} fill="#FFFFFF" />
        <Rect x={5} y={6} width={12} height={3} rx={1.5} fill={LINE} />
        <Rect x={5} y={12} width={9} height={3} rx={1.5} fill={LINE} />
        <Circle cx={26} cy={9} r={3.5} fill="#F5A25B" />
        <Path d="M20 18c0-4 2.500-5.500 6-5.500s6 1.500 6 5.500Z" fill="#F5A25B" />
      </G>
    </>
  ),
};

/** A sketch of what the photo should show, for a tile without one. */
export function CardPicture({ shows, width }: CardPictureProps) {
  return (
    <Svg aria-hidden width={width} height={(width * 74) / 120} viewBox="0 0 120 74">
      <Rect width={120} height={74} rx={7} fill={GROUND} />
      {SIDES[shows]}
    </Svg>
  );
}
