import Svg, { Circle, Path } from 'react-native-svg';
import { CommonWhite } from '#/core/constants/colors';

const MOUTHS = {
  smile: 'M12 22.5c2 4.5 12 4.5 14 0',
  flat: 'M13 25h12',
  frown: 'M12.5 27c2-4.5 11-4.5 13 0',
} as const;

export type Mood = keyof typeof MOUTHS;

export function Face({ mood, color }: { mood: Mood; color: string }) {
  return (
    <Svg width={34} height={34} viewBox="0 0 38 38">
      <Circle cx={19} cy={19} r={18} fill={color} />
      <Circle cx={13} cy={15} r={2.2} fill={CommonWhite} />
      <Circle cx={25} cy={15} r={2.2} fill={CommonWhite} />
      <Path d={MOUTHS[mood]} stroke={CommonWhite} strokeWidth={2.4} strokeLinecap="round" fill="none" />
    </Svg>
  );
}
