/*
 * Draws a fixed picture of 168 by 126 from inline shapes, without props or state. It is hidden
 * from screen readers, so the failure itself has to be told in text elsewhere.
 */
import Svg, { Circle, Ellipse, Path, Rect } from 'react-native-svg';

/** The failed-state picture: a game pad with a disconnected cable. */
export function NoConnection() {
  // Later shapes cover earlier ones, so the order matters. The cable comes before the plugs and
  // the pad, which hide its ends: it starts at y 58, just inside the pad's top edge at y 56. The
  // plugs leave a gap from x 105 to 120, where the sparks sit.
  return (
    <Svg aria-hidden width={168} height={126} viewBox="0 0 168 126">
      <Circle cx={84} cy={62} r={54} fill="#FFF4EC" />
      <Ellipse cx={84} cy={111} rx={58} ry={6} fill="#E9EBF1" />
      <Path
        d="M84 58V44c0-8 5-12 12-12M128 32h4c9 0 8-12 18-12"
        fill="none"
        stroke="#C9CDD8"
        strokeWidth={3}
        strokeLinecap="round"
      />
      <Path d="M102 29h8M102 35h8" stroke="#C9CDD8" strokeWidth={2} strokeLinecap="round" />
      <Rect x={94} y={25} width={11} height={14} rx={3} fill="#F9A85D" />
      <Rect x={120} y={25} width={11} height={14} rx={3} fill="#F9A85D" />
      <Path
        d="m112 20-2-5M117 20l2-5M112 44l-2 5M117 44l2 5"
        stroke="#F57B1B"
        strokeWidth={1.6}
        strokeLinecap="round"
      />
      <Path
        d="M60 56h48c11 0 17 8 20 20l4 18c3 14-12 20-20 10l-7-9H63l-7 9c-8 10-23 4-20-10l4-18c3-12 9-20 20-20Z"
        fill="#FFB570"
      />
      <Path d="M60 68v16M52 76h16" stroke="#FFFFFF" strokeWidth={5.5} strokeLinecap="round" />
      <Circle cx={111} cy={71} r={4} fill="#FFFFFF" />
      <Circle cx={103} cy={80} r={4} fill="#F57B1B" />
      <Path d="M78 85c3-4 9-4 12 0" fill="none" stroke="#A8551A" strokeWidth={2} strokeLinecap="round" />
      <Circle cx={26} cy={50} r={3} fill="none" stroke="#FFC58F" strokeWidth={1.5} />
      <Circle cx={148} cy={78} r={2} fill="#D9DCE5" />
    </Svg>
  );
}
