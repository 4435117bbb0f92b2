import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { goodsGradient } from '#/core/constants/theme';

/** Position and scale of each sparkle. None is near the top, which a wide dialog crops. */
const SPARKLES = [
  [40, 48, 1],
  [258, 44, 0.8],
  [232, 74, 0.55],
  [70, 78, 0.5],
];

/** The orange sky over white clouds that heads a dialog with good news. */
export function FestiveHead({ height }: { height: number }) {
  return (
    <LinearGradient aria-hidden colors={goodsGradient} style={[styles.sky, { height }]}>
      <Svg width="100%" height="100%" viewBox="0 0 300 130" preserveAspectRatio="xMidYMax slice">
        <Circle cx={150} cy={100} r={92} fill="#FFFFFF" opacity={0.1} />
        <Circle cx={150} cy={100} r={62} fill="#FFFFFF" opacity={0.12} />
        {SPARKLES.map(([x, y, scale]) => (
          <Path
            key={x}
            transform={`translate(${x} ${y}) scale(${scale})`}
            d="M0-10Q1-1 10 0 1 1 0 10-1 1-10 0-1-1 0-10"
            fill="#FFF6D6"
          />
        ))}
        <Path
          d="M0 98q30-22 58 2 30-12 48 14h88q18-26 48-14 28-24 58-2v34H0z"
          fill="#FFFFFF"
          opacity={0.35}
        />
        <Path d="M0 114q26-16 50 2 28-12 52 6 48-10 96 0 24-18 52-6 24-18 50-2v18H0z" fill="#FFFFFF" />
      </Svg>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  sky: { alignSelf: 'stretch', marginBottom: -1 },
});
