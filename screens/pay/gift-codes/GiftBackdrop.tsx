import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import Svg, { Circle, Ellipse, Path, Rect } from 'react-native-svg';
import { CommonF7F8FC } from '#/core/constants/colors';

/** A wrapped gift on a warm ground, which starts behind the header. */
export function GiftBackdrop({ headerHeight }: { headerHeight: number }) {
  return (
    <LinearGradient colors={['#FFD9B3', CommonF7F8FC]} style={[styles.ground, { paddingTop: headerHeight }]}>
      <Svg width={220} height={140} viewBox="0 0 220 140">
        <Ellipse cx={110} cy={127} rx={58} ry={7} fill="#F57B1B" opacity={0.14} />
        <Path
          d="M110 44C100 14 72 12 74 30c1 11 18 14 36 14 18 0 35-3 36-14 2-18-26-16-36 14z"
          fill="#FFC53D"
        />
        <Path d="M110 44C102 28 87 23 86 31c0 6 12 11 24 13 12-2 24-7 24-13-1-8-16-3-24 13z" fill="#F59E0B" />
        <Rect x={68} y={60} width={84} height={66} rx={8} fill="#FF650D" />
        <Rect x={68} y={62} width={84} height={11} fill="#E2520A" />
        <Rect x={60} y={43} width={100} height={24} rx={7} fill="#FF8D1A" />
        <Rect x={101} y={43} width={18} height={83} fill="#FFD666" />
        <Path d="m34 42 3 9 9 3-9 3-3 9-3-9-9-3 9-3zm152 30 2 7 7 2-7 2-2 7-2-7-7-2 7-2z" fill="#FFA40D" />
        <Path d="m176 22 2 6 6 2-6 2-2 6-2-6-6-2 6-2z" fill="#FFFFFF" />
        <Circle cx={44} cy={98} r={4} fill="#FF8A65" />
        <Circle cx={56} cy={20} r={3} fill="#FFFFFF" />
        <Circle cx={198} cy={50} r={3} fill="#FF8A65" />
      </Svg>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  ground: { alignItems: 'center' },
});
