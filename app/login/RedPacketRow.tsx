/*
 * Lays out one red packet as a row: its value, its name with the condition for using it, and a
 * button that calls `onUse`. The value and the condition shrink as they get longer.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import type { RegistrationRedPacket } from '#/core/api/login/login';
import { fontSize, priceFont, radius, space } from '#/core/constants/theme';
import { thresholdText } from '#/core/money/format';

const RED = '#EE3524';

/** Browsers cannot shrink a text to fit, so its size follows its length. */
const sizeToFit = (text: string, full: number, fitting: number) => ({
  fontSize: Math.min(full, (full * fitting) / text.length),
});

export function RedPacketRow({ packet, onUse }: { packet: RegistrationRedPacket; onUse: () => void }) {
  // With 30 and 3 in `sizeToFit`, up to three characters keep size 30, and "12.50" gets 90 / 5 =
  // 18. A missing value gives an empty text, where the division yields Infinity and the size stays
  // 30. The currency sign is not counted.
  const value = String(packet.FaceValue ?? '');
  const condition = `满${thresholdText(packet.MinPayAmount)}元可用`;

  return (
    <View style={styles.row}>
      <Text numberOfLines={1} style={[styles.value, sizeToFit(value, 30, 3)]}>
        <Text style={styles.yuan}>¥</Text>
        {value}
      </Text>
      <View style={styles.words}>
        <Text numberOfLines={1} style={styles.name}>
          {packet.RedPacketName}
        </Text>
        <Text numberOfLines={1} style={[styles.condition, sizeToFit(condition, fontSize.caption, 10)]}>
          {condition}
        </Text>
      </View>
      <Button label="去使用" size="small" gradient={['#FF7A3D', RED]} onPress={onUse} />
    </View>
  );
}

/**
 * The fixed width of `value` keeps the dividing lines of all rows in one column, whatever the
 * amounts.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 68,
    paddingRight: 10,
    borderRadius: radius.lg,
    backgroundColor: '#FFF8EF',
  },
  value: { ...priceFont, width: 72, color: RED, textAlign: 'center' },
  yuan: { fontSize: fontSize.body },
  words: {
    flex: 1,
    gap: space.xxs,
    paddingLeft: 10,
    paddingRight: space.xs,
    borderLeftWidth: 1,
    borderColor: '#F6D9BD',
  },
  name: { fontSize: fontSize.body, fontWeight: '600', color: '#5C2410' },
  condition: { color: '#9A6444' },
});
