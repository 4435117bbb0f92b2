/*
 * Draws a fixed picture on a grid of 60 by 60 units, which the view box scales to `size`. Later
 * shapes cover earlier ones, so their order matters.
 */
import Svg, { Circle, Path } from 'react-native-svg';

/** A player with a headset. */
export function DefaultAvatar({ size }: { size: number }) {
  // Hidden from screen readers, so any description has to come from the surrounding view.
  return (
    <Svg aria-hidden width={size} height={size} viewBox="0 0 60 60">
      <Circle cx={30} cy={30} r={30} fill="#FFB774" />
      <Path d="M11 53.2Q15 43 30 43t19 10.2a30 30 0 0 1-38 0" fill="#FFFFFF" />
      <Circle cx={30} cy={27} r={13} fill="#FFFFFF" />
      <Path d="M15.5 26a14.5 14.5 0 0 1 29 0" fill="none" stroke="#F57B1B" strokeWidth={2.5} />
      <Path d="M15.5 26v4M44.5 26v4" stroke="#F57B1B" strokeWidth={5.5} strokeLinecap="round" />
      <Path
        d="M25 26v1.5M35 26v1.5M27 32.5q3 2.5 6 0"
        fill="none"
        stroke="#7A4218"
        strokeWidth={1.8}
        strokeLinecap="round"
      />
    </Svg>
  );
}
