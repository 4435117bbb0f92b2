import Svg, { Circle, Defs, G, LinearGradient, Path, Rect, Stop } from 'react-native-svg';
import { usePxToDp } from '#/core/hooks/usePxToDp';

/** The banner behind the header of both recycling screens. `ornate` adds an account that turns into money. */
export function RecycleScene({ ornate = false }: { ornate?: boolean }) {
  const pxToDp = usePxToDp();
  return (
    <Svg
      aria-hidden
      width="100%"
      height={pxToDp(168)}
      viewBox="0 0 375 168"
      preserveAspectRatio="xMidYMax slice"
    >
      <Defs>
        <LinearGradient id="recycle-sky" x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor="#FFC48A" />
          <Stop offset="1" stopColor={ornate ? '#FFE9D3' : '#FFFFFF'} />
        </LinearGradient>
      </Defs>
      <Rect width={375} height={168} fill="url(#recycle-sky)" />
      <Circle cx={330} cy={30} r={84} fill="#FFFFFF" opacity={0.22} />
      <Circle cx={30} cy={10} r={60} fill="#FFFFFF" opacity={0.16} />
      {ornate && <Ornaments />}
    </Svg>
  );
}

function Ornaments() {
  return (
    <>
      <G transform="translate(28 78)">
        <Rect x={10} y={-4} width={58} height={74} rx={8} fill="#FF9D2E" transform="rotate(-10 39 33)" />
        <Rect x={12} y={0} width={58} height={74} rx={8} fill="#FFFFFF" />
        <Circle cx={41} cy={24} r={12} fill="#FFC48A" />
        <Path d="M21 58a20 17 0 0 1 40 0z" fill="#F57B1B" />
      </G>
      <Path
        d="M128 118a58 40 0 0 1 104-18M236 84l-2 18-17-5"
        fill="none"
        stroke="#F57B1B"
        strokeWidth={6}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
      <Path
        d="M236 124a58 40 0 0 1-98 14M130 150l3-16 16 5"
        fill="none"
        stroke="#FFFFFF"
        strokeWidth={6}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
      <G transform="translate(308 122)">
        <Circle cx={-26} cy={18} r={18} fill="#FFB02E" stroke="#FFF1DC" strokeWidth={3} />
        <Circle r={28} fill="#FFC533" stroke="#FFF1DC" strokeWidth={4} />
        <Path
          d="m-10-13 10 13 10-13M0 0v16M-9 1H9M-9 8H9"
          fill="none"
          stroke="#B96A00"
          strokeWidth={4}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </G>
    </>
  );
}
