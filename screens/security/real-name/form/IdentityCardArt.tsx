/*
 * Draws a sample identity card as vector art, so it stays sharp at any size. Coordinates are in a
 * view box of 343 by 216 units, which the SVG scales to the given width and height.
 */
import Svg, { Circle, Defs, G, LinearGradient, Path, Rect, Stop, Text } from 'react-native-svg';

/**
 * Each y is a text baseline in view box units, 28 apart. The labels double as React keys and must
 * stay distinct.
 */
const LINES = [
  { label: '姓名', value: '王小明', y: 50 },
  { label: '性别', value: '男　民族 汉', y: 78 },
  { label: '出生', value: '2000 年 1 月 1 日', y: 106 },
  { label: '住址', value: '示例省示例市示例路 1 号', y: 134 },
];

/** The front of an identity card, as an example. */
export function IdentityCardArt({ width, height }: { width: number; height: number }) {
  // Later shapes cover earlier ones: background, waves, text, then the portrait. The outline is
  // inset by 1 because half of its 1.5 stroke falls outside the rectangle; its outer edge lies at
  // 0.25 and isn't clipped. A width and height of another ratio leave empty margins, as SVG keeps
  // the proportions by default.
  return (
    <Svg role="img" aria-label="证件照正面示例" width={width} height={height} viewBox="0 0 343 216">
      <Defs>
        <LinearGradient id="card" x1="0" y1="0" x2="1" y2="1">
          <Stop offset="0" stopColor="#E4F1FB" />
          <Stop offset="0.6" stopColor="#F6F3EC" />
          <Stop offset="1" stopColor="#DDECF6" />
        </LinearGradient>
      </Defs>
      <Rect
        x={1}
        y={1}
        width={341}
        height={214}
        rx={14}
        fill="url(#card)"
        stroke="#BCD3E4"
        strokeWidth={1.5}
      />
      <G fill="none" stroke="#C7DEEE" strokeWidth={1}>
        <Path d="M8 190Q90 120 180 176T336 120" />
        <Path d="M8 176Q90 106 180 162T336 106" />
        <Path d="M8 162Q90 92 180 148T336 92" />
      </G>
      {LINES.map(({ label, value, y }) => (
        <G key={label} fontSize={12} fontFamily="sans-serif">
          <Text x={22} y={y} fill="#4E86B4">
            {label}
          </Text>
          <Text x={56} y={y} fill="#333333">
            {value}
          </Text>
        </G>
      ))}
      <Rect x={232} y={32} width={88} height={112} rx={6} fill="#FFFFFF" stroke="#CFE0EC" />
      <Circle cx={276} cy={76} r={19} fill="#A9C4D8" />
      <Path d="M240 143Q242 104 276 104t36 39z" fill="#A9C4D8" />
      <Text x={22} y={186} fontSize={12} fontFamily="sans-serif" fill="#4E86B4">
        公民身份号码
      </Text>
      <Text x={112} y={187} fontSize={15} fontFamily="sans-serif" letterSpacing={1} fill="#333333">
        11010520000101××××
      </Text>
    </Svg>
  );
}
