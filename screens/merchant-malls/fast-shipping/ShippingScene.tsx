/*
 * Draws a fixed decorative picture in which only the height can vary. The shapes are painted in
 * order, so the sky comes first and the coins lie on top. The coins share one drawing, placed and
 * scaled by a small table of x, y and size.
 */
import Svg, { Circle, Defs, G, LinearGradient, Path, Rect, Stop } from 'react-native-svg';

/** The picture behind the header: coins on their way to a merchant's stall. */
export function ShippingScene({ height }: { height: number }) {
  // `slice` fills the whole area and crops the excess, and `YMax` keeps the bottom edge. At 375
  // wide and 120 high the scale stays 1 and the top 30 units are lost. A coin is drawn with a
  // radius of 12, so size 9 scales it by 0.75. Its x is also its key and must be unique.
  return (
    <Svg aria-hidden width="100%" height={height} viewBox="0 0 375 150" preserveAspectRatio="xMidYMax slice">
      <Defs>
        <LinearGradient id="shipping-sky" x1="0" y1="0" x2="1" y2="1">
          <Stop offset="0" stopColor="#FFE9D3" />
          <Stop offset="1" stopColor="#FFC48A" />
        </LinearGradient>
      </Defs>
      <Rect width={375} height={150} fill="url(#shipping-sky)" />
      <Circle cx={318} cy={74} r={72} fill="#FFFFFF" opacity={0.28} />
      <Path d="M0 112q60-34 128-10t126-8 121 14v42H0z" fill="#FFFFFF" opacity={0.3} />
      <G transform="translate(266 62)">
        <Rect x={4} y={22} width={70} height={44} rx={4} fill="#FFF6EA" />
        <Rect x={12} y={32} width={30} height={20} rx={3} fill="#FFC48A" />
        <Rect x={50} y={32} width={16} height={34} rx={2} fill="#F57B1B" />
        <Path
          d="M4 4h70l6 18a10 10 0 0 1-20 0 10 10 0 0 1-20 0 10 10 0 0 1-20 0 10 10 0 0 1-20 0z"
          fill="#F2600C"
        />
        <Path d="M21.500 4h17.500l1 18a10 10 0 0 1-20 0zM56.500 4H74l6 18a10 10 0 0 1-20 0z" fill="#FF9D2E" />
      </G>
      {[
        [66, 110, 9],
        [116, 96, 11],
        [172, 91, 13],
        [232, 98, 15],
      ].map(([x = 0, y = 0, size = 0]) => (
        <G key={x} transform={`translate(${x} ${y}) scale(${size / 12})`}>
          <Path d="M-31-5h11M-27 5h7" stroke="#FFFFFF" strokeWidth={3} strokeLinecap="round" opacity={0.8} />
          <Circle r={12} fill="#FFC533" stroke="#FFF1DC" strokeWidth={2.5} />
          <Path
            d="m-4.500-5.500 4.500 5.500 4.500-5.500M0 0v7M-4 2.500h8"
            stroke="#B96A00"
            strokeWidth={2}
            fill="none"
          />
        </G>
      ))}
    </Svg>
  );
}
