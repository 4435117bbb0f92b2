import Svg, { Circle, Ellipse, G, Path } from 'react-native-svg';

const SIZE = 52;
const GREEN = '#09BB5F';
const BLUE = '#1FA9F4';
const WHITE = '#FFFFFF';
const PETALS = ['#FA5452', '#6467F0', '#5490F0', '#00B1FE', '#66D020', '#00C777', '#FFC817', '#FF7612'];

export function WeChatIcon() {
  return (
    <Svg width={SIZE} height={SIZE} viewBox="0 0 48 48">
      <Circle cx={24} cy={24} r={24} fill={GREEN} />
      <Ellipse cx={20} cy={21} rx={10} ry={8.5} fill={WHITE} />
      <Path d="M14 26l-1 5 6-3Z" fill={WHITE} />
      <Ellipse cx={29.5} cy={28} rx={9} ry={7.5} fill={WHITE} stroke={GREEN} strokeWidth={1.2} />
      <Path d="M34.5 32l.8 4.5-5-2.5Z" fill={WHITE} />
      <G fill={GREEN}>
        <Circle cx={16.5} cy={18.5} r={1.3} />
        <Circle cx={23.5} cy={18.5} r={1.3} />
        <Circle cx={26.5} cy={26} r={1.1} />
        <Circle cx={32.5} cy={26} r={1.1} />
      </G>
    </Svg>
  );
}

export function QQIcon() {
  return (
    <Svg width={SIZE} height={SIZE} viewBox="0 0 48 48">
      <Circle cx={24} cy={24} r={24} fill={BLUE} />
      <G fill={WHITE}>
        <Path d="M24 11c-5 0-8 4-8 10-2 3-4 8-3 10l3-2c1 4 4 7 8 7s7-3 8-7l3 2c1-2-1-7-3-10 0-6-3-10-8-10Z" />
        <Ellipse cx={19} cy={35.5} rx={4.5} ry={1.8} />
        <Ellipse cx={29} cy={35.5} rx={4.5} ry={1.8} />
      </G>
      <Path d="M16 22q8 4 16 0" fill="none" stroke={BLUE} strokeWidth={1.4} />
    </Svg>
  );
}

export function MomentsIcon() {
  return (
    <Svg width={SIZE} height={SIZE} viewBox="0 0 48 48">
      <Circle cx={24} cy={24} r={24} fill="#F3F4F7" />
      {PETALS.map((color, index) => (
        <Path
          key={color}
          d="M19 11a14 14 0 0 1 9.5-.3V20.5Z"
          fill={color}
          transform={`rotate(${index * 45} 24 24)`}
        />
      ))}
    </Svg>
  );
}
