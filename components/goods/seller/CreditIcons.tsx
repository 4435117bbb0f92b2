import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { backCreditLevel, type CreditKind } from '#/core/goods/creditLevel';

const ICONS: Record<CreditKind, { name: string; body: string; shine: string; color: string }> = {
  heart: {
    name: '红心',
    body: 'M8 14.2 2.3 8.6a3.8 3.8 0 0 1 5.3-5.4l.4.4.4-.4a3.8 3.8 0 0 1 5.3 5.4Z',
    shine: 'M3 6.2a2.3 2.3 0 0 1 2.4-2.4v1.1a1.2 1.2 0 0 0-1.3 1.3Z',
    color: '#FF4D4F',
  },
  diamond: {
    name: '钻石',
    body: 'M4.2 2.2h7.6L15 6.3 8 14.4 1 6.3Z',
    shine: 'M8 2.2l2.8 4.1L8 14.4 5.2 6.3Z',
    color: '#2F95FF',
  },
  crown: {
    name: '皇冠',
    body: 'M1 4.4 4.9 7.2 8 1.8l3.1 5.4L15 4.4l-1.5 9.4h-11Z',
    shine: 'M2.1 11h11.8l-.2 1.1H2.3Z',
    color: '#FFA800',
  },
};

/** A seller's credit level: one to five hearts, diamonds or crowns. */
export function CreditIcons({ points, size = 14 }: { points: number | null | undefined; size?: number }) {
  const { kind, count } = backCreditLevel(points);
  const { name, body, shine, color } = ICONS[kind];
  if (count === 0) return null;

  return (
    <View accessible role="img" aria-label={`${count}个${name}`} style={styles.row}>
      {Array.from({ length: count }, (_, index) => (
        <Svg key={index} width={size} height={size} viewBox="0 0 16 16">
          <Path d={body} fill={color} />
          <Path d={shine} fill="#FFFFFF" opacity={0.45} />
        </Svg>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 1 },
});
