/*
 * Draws a fixed picture from inline shapes, without props or state. Its size, pale disc and ground
 * shadow equal those of `NoConnection`, so one can replace the other without moving the layout.
 */
import Svg, { Circle, Ellipse, Path, Rect } from 'react-native-svg';

/** The empty-state picture: an open treasure chest with nothing in it. */
export function NullData() {
  // The chest is painted from back to front: lid, dark opening, front, straps, rim, lock. Its
  // parts are centred on x 84 (the front spans 45 to 123, the rim 41 to 127), so a change on one
  // side needs its mirror. The dashed trail looks dotted because round caps lengthen each dash of
  // 1 to 2.6.
  return (
    <Svg aria-hidden width={168} height={126} viewBox="0 0 168 126">
      <Circle cx={84} cy={62} r={54} fill="#FFF4EC" />
      <Ellipse cx={84} cy={111} rx={58} ry={6} fill="#E9EBF1" />
      <Path d="M52 62 47 38c-1.5-7 3-12 10-12h54c7 0 11.5 5 10 12l-5 24Z" fill="#FFC58F" />
      <Path d="m58 62-4-22c-.7-4 1.5-7 6-7h48c4.5 0 6.7 3 6 7l-4 22Z" fill="#F9A85D" />
      <Path d="M52 58h64l8 14H44Z" fill="#D9772A" />
      <Path d="M58 62h52l5 10H53Z" fill="#A8551A" />
      <Path d="M45 72h78v30a8 8 0 0 1-8 8H53a8 8 0 0 1-8-8Z" fill="#FFB570" />
      <Path d="M56 72h9v38h-9zM103 72h9v38h-9z" fill="#FFD9B3" />
      <Rect x={41} y={69} width={86} height={9} rx={4} fill="#FFE4C7" />
      <Rect x={75} y={72} width={18} height={21} rx={5} fill="#FFFFFF" />
      <Path d="M84 77.5a3 3 0 0 1 1.5 5.6v4.4h-3v-4.4a3 3 0 0 1 1.5-5.6Z" fill="#F57B1B" />
      <Path
        d="M88 54c2-10 14-8 18-16s-5-11-7-5 12 8 26-9"
        fill="none"
        stroke="#FFFFFF"
        strokeWidth={1.6}
        strokeLinecap="round"
        strokeDasharray="1 4.5"
      />
      <Path d="m134 12 2.3 6.2 6.2 2.3-6.2 2.3L134 29l-2.3-6.2-6.2-2.3 6.2-2.3Z" fill="#FFA40D" />
      <Path d="m26 46 1.5 4 4 1.5-4 1.5-1.5 4-1.5-4-4-1.5 4-1.5Z" fill="#FFC58F" />
      <Circle cx={146} cy={70} r={3} fill="none" stroke="#FFC58F" strokeWidth={1.5} />
      <Circle cx={22} cy={86} r={2} fill="#D9DCE5" />
    </Svg>
  );
}
