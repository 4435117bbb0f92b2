import Svg, { Circle, G, Path, Rect } from 'react-native-svg';

/** A game card with a gem, and a coin that tops it up. */
export function RechargeArt() {
  return (
    <Svg width={128} height={128} viewBox="0 0 128 128">
      <Circle cx={64} cy={66} r={56} fill="#FFFFFF" opacity={0.35} />
      <Rect x={22} y={28} width={62} height={80} rx={10} fill="#FFC58F" transform="rotate(-14 53 68)" />
      <G transform="rotate(8 68 62)">
        <Rect x={37} y={20} width={62} height={84} rx={10} fill="#FF7A1F" />
        <Path d="M57 38h22l8 11-19 23-19-23Z" fill="#FFF1DC" />
        <Path d="M68 38l7 11-7 23-7-23Z" fill="#FFC771" />
        <Rect x={49} y={82} width={28} height={5} rx={2.5} fill="#FFFFFF" opacity={0.7} />
      </G>
      <Circle cx={98} cy={96} r={19} fill="#FFC533" stroke="#FFFFFF" strokeWidth={3} />
      <Path d="M101 84 90 98h7l-2 10 11-14h-7Z" fill="#FFFFFF" />
      <Path d="m112 22 2 6 6 2-6 2-2 6-2-6-6-2 6-2ZM14 88l2 4 4 2-4 2-2 4-2-4-4-2 4-2Z" fill="#FFFFFF" />
    </Svg>
  );
}
