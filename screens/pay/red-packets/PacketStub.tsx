/*
 * Draws the coloured end of a voucher with its face value, the amount from which it can be used,
 * and a round notch at the left edge. The packet's state decides between the grey gradient and the
 * red one.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text, View } from 'react-native';
import { Price } from '#/components/goods/Price';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { type MemberRedPacket, RedPacketState } from '#/core/api/hb/memberRedPackets';
import { CommonF7F8FC, CommonWhite } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';
import { thresholdText } from '#/core/money/format';

/**
 * `as const` keeps both pairs tuples of two colours instead of arrays of unknown length.
 */
const LIVE = ['#FF8A4C', '#FF3D3D'] as const;
const SPENT = ['#CDCFD6', '#ADB0BA'] as const;

/** The voucher's torn-off end, with what it is worth. */
export function PacketStub({ packet: { FaceValue = 0, MinLimitMoney, State } }: { packet: MemberRedPacket }) {
  // A state other than these two, or none, gets the live colours.
  const isSpent = State === RedPacketState.Used || State === RedPacketState.Expired;
  // The size of the amount depends on its value, to fit the narrow stub: 99 is set in 24, 100 in
  // 19. A missing value counts as 0.
  return (
    <LinearGradient
      colors={isSpent ? SPENT : LIVE}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={styles.stub}
    >
      <Price amount={FaceValue} size={FaceValue < 100 ? 24 : 19} color={CommonWhite} />
      <Text style={CommonStyle.text12WhiteStyle}>满{thresholdText(MinLimitMoney)}可用</Text>
      <View style={styles.notch} />
    </LinearGradient>
  );
}

/**
 * The notch is 12 wide and high, so the two offsets of -6 put its centre on the left edge at half
 * the height.
 */
const styles = StyleSheet.create({
  stub: { width: 96, alignItems: 'center', justifyContent: 'center', gap: space.xxs },
  notch: {
    position: 'absolute',
    top: '50%',
    left: -6,
    width: 12,
    height: 12,
    marginTop: -6,
    borderRadius: radius.pill,
    backgroundColor: CommonF7F8FC,
  },
});
