import Svg, { Circle, Ellipse, G, Path, Rect } from 'react-native-svg';

/** Two bank cards and a plus sign. */
export function NoCardArt() {
  return (
    <Svg aria-hidden width={168} height={126} viewBox="0 0 168 126">
      <Circle cx={84} cy={62} r={54} fill="#FFF4EC" />
      <Ellipse cx={84} cy={111} rx={58} ry={6} fill="#E9EBF1" />
      <G transform="rotate(-10 84 60)">
        <Rect x={42} y={28} width={86} height={56} rx={8} fill="#FFD9B3" />
      </G>
      <Rect x={36} y={44} width={92} height={58} rx={8} fill="#FFB570" />
      <Path d="M36 55h92v11H36z" fill="#D9772A" />
      <Rect x={45} y={76} width={34} height={5} rx={2.5} fill="#FFFFFF" />
      <Rect x={45} y={86} width={20} height={5} rx={2.5} fill="#FFE4C7" />
      <Circle cx={126} cy={94} r={15} fill="#F57B1B" stroke="#FFFFFF" strokeWidth={3} />
      <Path d="M126 88v12M120 94h12" stroke="#FFFFFF" strokeWidth={3} strokeLinecap="round" />
    </Svg>
  );
}
