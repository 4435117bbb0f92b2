import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text, View } from 'react-native';
import { CommonWhite } from '#/core/constants/colors';
import { fontSize, goodsGradient, priceFont } from '#/core/constants/theme';
import { remainingTime } from './remaining';

const EXPIRED = ['#B9BDC7', '#CFD2DA'] as const;

/** The coloured end of a packet's card, with how long the packet is still valid. */
export function RemainingTile({ wording }: { wording: string | undefined }) {
  const { isExpired, figure, unit } = remainingTime(wording);

  return (
    <LinearGradient
      colors={isExpired ? EXPIRED : goodsGradient}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={styles.tile}
    >
      <View aria-hidden style={[styles.wave, styles.upper]} />
      <View aria-hidden style={[styles.wave, styles.lower]} />
      <Text style={unit ? styles.line : styles.words}>
        {unit ? <Text style={[priceFont, styles.figure]}>{figure}</Text> : figure}
        {unit}
      </Text>
      <Text style={styles.note}>剩余</Text>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  tile: {
    alignSelf: 'stretch',
    width: 76,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  wave: { position: 'absolute', borderRadius: 50, backgroundColor: 'rgba(255,255,255,0.12)' },
  upper: { top: -34, right: -22, width: 70, height: 70 },
  lower: { bottom: -44, left: -26, width: 84, height: 84 },
  line: { fontSize: fontSize.caption, color: CommonWhite },
  figure: { fontSize: 24 },
  words: { fontSize: fontSize.body, fontWeight: '600', lineHeight: 28, color: CommonWhite },
  note: { fontSize: fontSize.caption, color: CommonWhite, opacity: 0.85 },
});
