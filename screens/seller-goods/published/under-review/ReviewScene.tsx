import Svg, { Circle, Defs, Ellipse, LinearGradient, Path, Rect, Stop } from 'react-native-svg';

/** The page's background: goods papers under a magnifying glass, in a morning sky. */
export function ReviewScene() {
  return (
    <Svg aria-hidden width="100%" height="100%" viewBox="0 0 375 812" preserveAspectRatio="xMidYMin slice">
      <Defs>
        <LinearGradient id="review-sky" x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor="#FFD2A8" />
          <Stop offset="0.45" stopColor="#FFEEDF" />
          <Stop offset="1" stopColor="#F7F8FC" />
        </LinearGradient>
        <LinearGradient id="review-mist" x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor="#FFFFFF" stopOpacity={0.55} />
          <Stop offset="1" stopColor="#FFFFFF" stopOpacity={0} />
        </LinearGradient>
      </Defs>
      <Rect width={375} height={812} fill="url(#review-sky)" />
      <Circle cx={310} cy={96} r={70} fill="#FFE4C7" opacity={0.7} />
      <Path d="M-20 250q70-70 150-24t140-10 130 20v260H-20z" fill="url(#review-mist)" />
      <Path d="M-20 290q90-50 180-14t240-22v260H-20z" fill="url(#review-mist)" />
      <Ellipse cx={187} cy={262} rx={84} ry={8} fill="#F2B98A" opacity={0.35} />
      <Rect x={128} y={128} width={98} height={126} rx={10} fill="#FFB570" transform="rotate(-7 177 191)" />
      <Rect x={138} y={124} width={98} height={130} rx={10} fill="#FFFFFF" />
      <Rect x={166} y={116} width={42} height={16} rx={6} fill="#F57B1B" />
      <Rect x={152} y={146} width={26} height={26} rx={6} fill="#FFE4C7" />
      <Path d="m165 150 2.6 5.6 6 .7-4.4 4.1 1.2 6-5.4-3-5.4 3 1.2-6-4.4-4.1 6-.7z" fill="#FFA40D" />
      <Path
        d="M186 152h34M186 164h22M152 186h68M152 200h68M152 214h40"
        stroke="#E9EBF1"
        strokeWidth={5}
        strokeLinecap="round"
      />
      <Path d="m240 234 22 22" stroke="#D9772A" strokeWidth={11} strokeLinecap="round" />
      <Circle cx={224} cy={218} r={25} fill="#EAF6FF" opacity={0.9} stroke="#F57B1B" strokeWidth={6} />
      <Path
        d="M210 212a16 16 0 0 1 12-9"
        fill="none"
        stroke="#FFFFFF"
        strokeWidth={4}
        strokeLinecap="round"
      />
      <Path d="m92 150 2.6 6.8 6.8 2.6-6.8 2.6-2.6 6.8-2.6-6.8-6.8-2.6 6.8-2.6z" fill="#FFFFFF" />
      <Path d="m282 172 2 5.2 5.2 2-5.2 2-2 5.2-2-5.2-5.2-2 5.2-2z" fill="#FFA40D" />
    </Svg>
  );
}
