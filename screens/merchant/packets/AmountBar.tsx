import { StyleSheet, Text, View } from 'react-native';
import type { FlowPacket } from '#/core/api/order/flowPackets';
import { CommonPlateGrayColor, CommonTitleGrayColor, ThemeColor } from '#/core/constants/colors';
import { fontSize } from '#/core/constants/theme';
import { saveNumber } from '#/core/money/format';
import { shareLeft } from './remaining';

const WIDTH = 142;
const RADIUS = 10;
/** Only a wider filling gets a round end. A narrower one would look like a drop. */
const LEAST_ROUNDED = 12;

/** How much of a packet is left, as a filling and in yuan. */
export function AmountBar({ packet }: { packet: FlowPacket }) {
  const width = WIDTH * shareLeft(packet);
  const endRadius = width > LEAST_ROUNDED ? Math.min(RADIUS, width - RADIUS) : 0;

  return (
    <View style={styles.bar}>
      <View
        style={[
          styles.filling,
          { width, borderTopRightRadius: endRadius, borderBottomRightRadius: endRadius },
        ]}
      />
      <Text numberOfLines={1} style={styles.text}>
        剩余{saveNumber(packet.RemainFlowPacket, 2)}元
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    width: WIDTH,
    height: 2 * RADIUS,
    justifyContent: 'center',
    borderRadius: RADIUS,
    backgroundColor: CommonPlateGrayColor,
    overflow: 'hidden',
  },
  filling: { position: 'absolute', top: 0, bottom: 0, left: 0, backgroundColor: ThemeColor },
  text: { fontSize: fontSize.caption, color: CommonTitleGrayColor, textAlign: 'center' },
});
