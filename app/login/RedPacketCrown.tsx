/*
 * Draws an envelope as vector shapes and lays two lines of text over it. Later shapes cover
 * earlier ones: the back, then the card, then the front, from which the card seems to rise. The
 * drawing scales with the width, while the texts keep their font sizes.
 */
import { StyleSheet, Text, View } from 'react-native';
import Svg, { Circle, Defs, G, LinearGradient, Path, Rect, Stop } from 'react-native-svg';
import { fontSize } from '#/core/constants/theme';

/**
 * Positions and radii in units of the view box. Each coin is drawn with radius 10 and scaled, so
 * 17 means a scale of 1.7. `x` is also the key, and must differ between coins.
 */
const COINS = [
  { x: 30, y: 58, r: 17 },
  { x: 282, y: 84, r: 14 },
  { x: 262, y: 22, r: 10 },
];

/** The head of the red-packet dialog: an opened envelope with its greeting card. */
export function RedPacketCrown({ width }: { width: number }) {
  // Keeps the view box's ratio of 310 to 160: a width of 248 gives 128. At full width the greeting
  // starts at 0.29 × 160 = 46.4.
  const height = (width * 160) / 310;
  return (
    <View>
      <Svg aria-hidden width={width} height={height} viewBox="0 0 310 160">
        <Defs>
          <LinearGradient id="red-packet-card" x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor="#FFF9EA" />
            <Stop offset="1" stopColor="#FFD99A" />
          </LinearGradient>
        </Defs>
        <Path d="M0 160v-44q0-10 9-15L143 5q12-8 24 0l134 96q9 5 9 15v44z" fill="#C9241B" />
        <Rect x={40} y={26} width={230} height={130} rx={14} fill="url(#red-packet-card)" />
        <Rect x={47} y={33} width={216} height={120} rx={9} fill="none" stroke="#EDBE72" />
        <Path d="M0 160v-48q155 42 310 0v48z" fill="#F0402F" />
        <Path d="M0 112q155 42 310 0" fill="none" stroke="#FFD27A" strokeWidth={3} />
        {COINS.map(({ x, y, r }) => (
          <G key={x} transform={`translate(${x} ${y}) rotate(20) scale(${r / 10})`}>
            <Circle r={10} fill="#FFB92E" />
            <Circle r={7.6} fill="#FFDC73" />
            <Rect x={-2.6} y={-2.6} width={5.2} height={5.2} rx={1} fill="#E8960F" />
          </G>
        ))}
      </Svg>
      <View style={[styles.greeting, { top: height * 0.29 }]}>
        <Text role="heading" style={styles.title}>
          新人专享红包
        </Text>
        <Text style={styles.line}>注册成功，红包已放入您的账户</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  greeting: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
  title: { fontSize: 25, lineHeight: 36, fontWeight: '900', letterSpacing: 1, color: '#DD2C1C' },
  line: { fontSize: fontSize.caption, color: '#96562A' },
});
