/*
 * Draws two round login marks as vectors on a grid of 44 units, which `size` scales evenly. Both
 * are hidden from screen readers, so the control around them needs a label of its own.
 */
import Svg, { Circle, Path } from 'react-native-svg';
import { CommonWhite } from '#/core/constants/colors';

const QQ_BLUE = '#1E9FFF';
const WECHAT_GREEN = '#1FC15F';

/**
 * The last path is drawn in the background's blue over the white figure, so its lines look cut
 * out. It has to stay last and share that colour.
 */
export function QQMark({ size }: { size: number }) {
  return (
    <Svg aria-hidden width={size} height={size} viewBox="0 0 44 44">
      <Circle cx={22} cy={22} r={22} fill={QQ_BLUE} />
      <Path
        d="M22 10c-4.8 0-7.3 3.6-7.3 8.2v1.3c-1.6 2.7-3.2 6.6-2.3 8.6.4.7 1.4-.3 2.2-1.5.3 1.4 1 2.7 2.1 3.8-1.3.5-2.2 1.2-2 2 .4 1.4 5 1.3 7.3.5 2.3.8 6.9.9 7.3-.5.2-.8-.7-1.5-2-2 1.1-1.1 1.8-2.4 2.1-3.8.8 1.2 1.8 2.2 2.2 1.5.9-2-.7-5.9-2.3-8.6v-1.3c0-4.6-2.5-8.2-7.3-8.2Z"
        fill={CommonWhite}
      />
      <Path
        d="M14.5 20.5q7.5 3.4 15 0M18.5 22v3"
        stroke={QQ_BLUE}
        strokeWidth={1.6}
        strokeLinecap="round"
        fill="none"
      />
    </Svg>
  );
}

/**
 * The second bubble has an outline in the background's green, which separates it from the first
 * where they overlap. The eyes are lines of zero length: their round caps alone make the dots, 2.3
 * units wide, so without `strokeLinecap` they would vanish.
 */
export function WeChatMark({ size }: { size: number }) {
  return (
    <Svg aria-hidden width={size} height={size} viewBox="0 0 44 44">
      <Circle cx={22} cy={22} r={22} fill={WECHAT_GREEN} />
      <Path d="M13 25.5a9.5 8 0 1 1 3 1.2l-3.8 1.8Z" fill={CommonWhite} />
      <Path
        d="M32 31a8.3 7.1 0 1 0-2.8 1.2l3.6 1.7Z"
        fill={CommonWhite}
        stroke={WECHAT_GREEN}
        strokeWidth={1.2}
      />
      <Path
        d="M15.5 16.8h0M21.7 16.8h0M24.3 23.4h0M29.6 23.4h0"
        stroke={WECHAT_GREEN}
        strokeWidth={2.3}
        strokeLinecap="round"
      />
    </Svg>
  );
}
