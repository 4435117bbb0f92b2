import Svg, { Circle, Defs, G, LinearGradient, Path, Stop } from 'react-native-svg';
import { Common333333, CommonWhite, ThemeColor } from '#/core/constants/colors';

/** Each icon is a body, which fills when its tab is focused, and a mark drawn on it. */
const SHAPES = {
  Home: {
    body: 'M4 11.6c0-.9.4-1.7 1.1-2.3l6.1-5a2.9 2.9 0 0 1 3.6 0l6.1 5c.7.6 1.1 1.4 1.1 2.3v7.9a3 3 0 0 1-3 3H7a3 3 0 0 1-3-3z',
    mark: 'M13 14.5v4',
  },
  Buy: {
    body: 'M7.6 4h10.8a3 3 0 0 1 3 2.8l.8 12.5a3 3 0 0 1-3 3.2H6.8a3 3 0 0 1-3-3.2l.8-12.5A3 3 0 0 1 7.6 4z',
    mark: 'M9.3 9.5a3.7 3.7 0 0 0 7.4 0',
  },
  Message: {
    body: 'M8 4.5h10a4.5 4.5 0 0 1 4.5 4.5v6a4.5 4.5 0 0 1-4.5 4.5h-5.5L8 22.8v-3.3A4.5 4.5 0 0 1 3.5 15V9A4.5 4.5 0 0 1 8 4.5z',
    mark: 'M9 10h8M9 14.2h4.5',
  },
  Mine: {
    body: 'M13 3.2a4.4 4.4 0 1 1 0 8.8 4.4 4.4 0 0 1 0-8.8zM10 14.6h6a5.8 5.8 0 0 1 5.8 5.8 2.1 2.1 0 0 1-2.1 2.1H6.3a2.1 2.1 0 0 1-2.1-2.1A5.8 5.8 0 0 1 10 14.6z',
    mark: 'M11 18.7h4',
  },
};

export function TabIcon({ name, focused }: { name: keyof typeof SHAPES; focused: boolean }) {
  const { body, mark } = SHAPES[name];
  return (
    <Svg width={26} height={26} viewBox="0 0 26 26" aria-hidden>
      <G strokeWidth={1.7} strokeLinecap="round" strokeLinejoin="round">
        <Path d={body} fill={focused ? ThemeColor : 'none'} stroke={focused ? ThemeColor : Common333333} />
        <Path d={mark} fill="none" stroke={focused ? CommonWhite : Common333333} />
      </G>
    </Svg>
  );
}

export function SellIcon() {
  return (
    <Svg width={50} height={50} viewBox="0 0 50 50" aria-hidden>
      <Defs>
        <LinearGradient id="sell-tab" x1="0" y1="0" x2="1" y2="1">
          <Stop offset="0" stopColor="#FFA63E" />
          <Stop offset="1" stopColor="#F5611B" />
        </LinearGradient>
      </Defs>
      <Circle cx={25} cy={25} r={25} fill="#F6F6F6" />
      <Circle cx={25} cy={25} r={21} fill="url(#sell-tab)" />
      <Path d="M25 17v16M17 25h16" stroke={CommonWhite} strokeWidth={3} strokeLinecap="round" />
    </Svg>
  );
}
