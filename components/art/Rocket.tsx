/*
 * Draws a white rocket with a flame in a fixed box of 100 by 100, hidden from screen readers.
 */
import Svg, { Circle, Path } from 'react-native-svg';

export function Rocket() {
  // The flame and the fins come first, so that the hull covers their inner edges. The shading, the
  // red nose and the window then go on top of the hull.
  return (
    <Svg aria-hidden width={100} height={100} viewBox="0 0 100 100">
      <Path d="M40 70h20q0 18-10 28-10-10-10-28" fill="#FFC93C" />
      <Path d="M45 70h10q0 11-5 17-5-6-5-17" fill="#FFF6D6" />
      <Path d="M35 44Q19 55 21 76l17-9zM65 44q16 11 14 32l-17-9z" fill="#D93A00" />
      <Path d="M50 3q26 22 14 66H36Q24 25 50 3" fill="#FFFFFF" />
      <Path d="M50 3q26 22 14 66h-8Q65 28 50 3" fill="#FFE3CC" />
      <Path d="M50 3q9 8 13 18H37Q41 11 50 3M37 67h26l-3 6H40z" fill="#D93A00" />
      <Circle cx={50} cy={39} r={8} fill="#3FB0FF" stroke="#FFC93C" strokeWidth={3} />
    </Svg>
  );
}
